import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { Radio } from '@/ui/controls/selection';
import { MarkedArea } from '@/ui/forms/MarkedArea';
import { FormScreen } from '@/ui/FormScreen';
import { COLOR_BLACK_12, COLOR_BLACK_60 } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';

export type RegisteredFarm = { id: string; label: string; address?: string; isTaken?: boolean };

type FarmChoiceProps = {
  headerTitle: string;
  title: string;
  farms: readonly RegisteredFarm[];
  buttonLabel: string;
  onChosen: (id: string) => void;
};

/** The farms that a register has for the user: he takes over one at a time. */
export function FarmChoice({ headerTitle, title, farms, buttonLabel, onChosen }: FarmChoiceProps) {
  const { t } = useIntl();
  const [chosenId, setChosenId] = useState<string>();
  return (
    <FormScreen title={headerTitle} action={{ label: buttonLabel, onPress: () => onChosen(chosenId!) }} actionAtFoot>
      <AppText weight="bold" accessibilityRole="header" style={styles.title}>
        {title}
      </AppText>
      <MarkedArea name={title} isMissing={!chosenId} frame="loose">
        {farms.map(({ id, label, address, isTaken }) => (
          <Touchable
            key={id}
            role="radio"
            aria-checked={id === chosenId}
            disabled={isTaken}
            onPress={() => setChosenId(id)}
            style={[styles.row, isTaken && styles.taken]}
          >
            <Radio checked={id === chosenId} />
            <View style={styles.texts}>
              <AppText style={styles.label}>{label}</AppText>
              {address && <AppText style={styles.address}>{address}</AppText>}
              {isTaken && <AppText style={styles.address}>{t('location.createLocation.farmIsTaken')}</AppText>}
            </View>
          </Touchable>
        ))}
      </MarkedArea>
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: 8, fontSize: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 56,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderColor: COLOR_BLACK_12,
  },
  taken: { opacity: 0.5 },
  texts: { flex: 1 },
  label: { fontSize: 16, lineHeight: 24 },
  address: { fontSize: 14, lineHeight: 20, color: COLOR_BLACK_60 },
});
