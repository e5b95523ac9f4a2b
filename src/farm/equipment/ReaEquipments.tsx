import { StyleSheet, View } from 'react-native';
import type * as Api from '@/core/graphql/api';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { CheckCircleFilledIcon, ChevronRightIcon } from '@/ui/icons';
import { COLOR_BLACK_12, COLOR_BLACK_60, COLOR_LIGHT_GREEN, COLOR_WHITE_12 } from '@/ui/theme';
import { TouchableComponent } from '@/ui/touch/TouchableComponent';

type RegisteredMachine = Api.GetSiexEquipmentsQuery['getSiexEquipments'][number];
type ReaEquipmentsProps = {
  machines: readonly RegisteredMachine[] | undefined;
  error?: unknown;
  refetch: () => Promise<unknown>;
  onPress: (machine: RegisteredMachine) => void;
};

/** The farm's machines in the Spanish register: each can be taken over once. */
export function ReaEquipments({ machines, error, refetch, onPress }: ReaEquipmentsProps) {
  const { t } = useIntl();
  return (
    <View style={styles.section}>
      <AppText weight="bold" accessibilityRole="header" style={styles.title}>
        {t('spain.raeEquipment.title')}
      </AppText>
      {machines ? (
        machines.map((machine) => (
          <ReaEquipmentItem key={machine.registrationNumber} {...machine} onPress={() => onPress(machine)} />
        ))
      ) : (
        <ScreenLoader error={error} onRetry={refetch} style={styles.loader} />
      )}
    </View>
  );
}

type ReaEquipmentItemProps = RegisteredMachine & { onPress: () => void };

function ReaEquipmentItem({ registrationNumber, isImported, onPress }: ReaEquipmentItemProps) {
  const { t } = useIntl();
  return (
    <TouchableComponent disabled={isImported} accessibilityState={{ checked: isImported }} onPress={onPress}>
      <View style={styles.row}>
        <CheckCircleFilledIcon color={isImported ? COLOR_LIGHT_GREEN : COLOR_WHITE_12} />
        <AppText style={styles.text}>{t('spain.raeEquipment.equipment', { value: registrationNumber })}</AppText>
        {!isImported && <ChevronRightIcon color={COLOR_BLACK_60} />}
      </View>
    </TouchableComponent>
  );
}

const styles = StyleSheet.create({
  section: { paddingTop: 24, paddingBottom: 24 },
  title: { marginHorizontal: 16, marginBottom: 8, fontSize: 16 },
  loader: { padding: 24 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    marginHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: COLOR_BLACK_12,
  },
  text: { flex: 1, fontSize: 16 },
});
