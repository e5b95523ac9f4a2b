import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useLabels } from '@/farm/notes/labels/data';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { Checkbox } from '@/ui/controls/selection';
import { useModalOffsetCompensator } from '@/ui/forms/inputs/useModalOffsetCompensator';
import { AppHeader } from '@/ui/headers/AppHeader';
import { TagIcon } from '@/ui/icons';
import { SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { COLOR_BLACK_60 } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';
import { LabelList } from './LabelList';
import { getOfferedNames, toggleName } from './logic';

/** Chooses the labels of a note. It has each choice at once: there is nothing to save, whatever way one leaves. */
export function PickLabelsScreen({ route: { params } }: ScreenProps<'PickLabels'>) {
  const { t } = useIntl();
  const list = useLabels();
  useKeepFresh(list.refetch, { atOnce: true });
  const { selected, extra, onChange } = params;
  const [chosen, setChosen] = useState(selected);
  const tell = useEffectEvent(() => onChange([...chosen]));
  useEffect(() => {
    if (chosen !== selected) tell();
  }, [chosen, selected]);
  const names = getOfferedNames(
    selected,
    extra,
    list.labels?.map(({ name }) => name),
  );
  return (
    <SafeScreenContainer top={false} keyboardAware>
      <AppHeader modal title={t('farmLabels.title')} />
      <LabelList
        list={list}
        rows={names.map((name) => ({ id: name, name }))}
        onCreated={({ name }) => setChosen((held) => [...held, name])}
        renderRow={({ name }) => (
          <Touchable
            accessibilityRole="checkbox"
            aria-checked={chosen.includes(name)}
            onPress={() => setChosen(toggleName(chosen, name))}
            style={styles.row}
          >
            <TagIcon color={COLOR_BLACK_60} />
            <AppText style={styles.name}>{name}</AppText>
            <Checkbox checked={chosen.includes(name)} />
          </Touchable>
        )}
        contentContainerStyle={useModalOffsetCompensator(true)}
      />
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 56, paddingHorizontal: 16 },
  name: { flex: 1, fontSize: 16 },
});
