import { FlashList } from '@shopify/flash-list';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useIntl } from '@/i18n';
import { useCurrentDay } from '@/platform/appState/useCurrentDay';
import { FAB_MARGIN, PRIMARY_TEXT_BUTTON_HEIGHT } from '@/ui/controls/floatingButtons';
import { COLUMN, Divider } from '@/ui/layout';
import { NoData } from '@/ui/feedback/NoData';
import { Spinner } from '@/ui/feedback/Spinner';
import { FIELD_FILTER_HEIGHT } from '../fieldMap/sizes';
import { isFieldHazardous } from '../fields/hazards';
import type { FieldChoice } from './choice';
import { SelectableField } from './SelectableField';

export function FieldsList({ fields, selected, getGreyReason, getDisabledReason, isChecking, onToggle }: FieldChoice) {
  const { t } = useIntl();
  const today = useCurrentDay();
  const [isReasonLate] = useState(isChecking);
  // The last field can be scrolled clear of the floating button.
  const paddingBottom = useSafeAreaInsets().bottom + PRIMARY_TEXT_BUTTON_HEIGHT + 2 * FAB_MARGIN;
  return (
    <View style={styles.list}>
      <FlashList
        data={fields}
        extraData={selected}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <SelectableField
            field={item}
            checked={selected.some(({ id }) => id === item.id)}
            greyBecause={getGreyReason(item)}
            disabledReason={getDisabledReason?.(item)}
            isHazardous={isFieldHazardous(item, today)}
            onSelect={onToggle}
            isReasonLate={isReasonLate}
          />
        )}
        ItemSeparatorComponent={Divider}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[COLUMN, { paddingBottom }]}
        ListEmptyComponent={
          <NoData isFiltered title={t('fields.emptyFilteredList.title')} style={styles.noData}>
            {t('fields.emptyFilteredList.message')}
          </NoData>
        }
      />
      {isChecking && <Spinner size="small" style={styles.checking} />}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, marginTop: FIELD_FILTER_HEIGHT },
  // On the line between the filter and the first field: neither of them makes room for it, or is covered.
  checking: { position: 'absolute', top: -10, alignSelf: 'center', pointerEvents: 'none' },
  noData: { marginVertical: 48 },
});
