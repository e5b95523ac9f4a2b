import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { BatchAllocationEnum, type HarvestCountingUnitEnum } from '@/core/schema/enums';
import { findObstacle } from '@/farm/sales/batches';
import type { HarvestBatch } from '@/farm/storage/data';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { Radio } from '@/ui/controls/selection';
import type { PagedRows } from '@/ui/feedback/PagedList';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { Spinner } from '@/ui/feedback/Spinner';
import { usePull } from '@/ui/feedback/usePull';
import { InputOutlinedButton } from '@/ui/forms/inputs/InputOutlinedButton';
import { tellMissing } from '@/ui/forms/missing';
import { OptionsButton, OptionsFooterBar } from '@/ui/forms/options/OptionsFooter';
import { OptionsHeader } from '@/ui/forms/options/OptionsHeader';
import { useAskAgain } from '@/ui/forms/pickers/useAskAgain';
import { OverlayModal } from '@/ui/overlays/OverlayModal';
import { useModalControls } from '@/ui/overlays/useModalControls';
import { COLOR_BLACK_60 } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';
import { HarvestBatchListItem } from './HarvestBatchListItem';

const ALLOCATIONS = Object.values(BatchAllocationEnum);

type BatchAllocationPickerProps = {
  value: BatchAllocationEnum | undefined;
  isMissing: boolean;
  onChange: (allocation: BatchAllocationEnum) => void;
  /** Of the variety, as far as they are read */
  list: PagedRows<HarvestBatch>;
  variety: string;
  countingUnit: HarvestCountingUnitEnum | undefined;
  /** Ids of the ticked ones */
  selectedBatches: readonly string[];
  /** Ticks a batch, or takes it out again. */
  onChangeHarvestBatch: (batch: HarvestBatch) => void;
};

/** Out of which harvests the sale comes: the oldest, the latest, or those that the user ticks */
export function BatchAllocationPicker(props: BatchAllocationPickerProps) {
  const { t } = useIntl();
  const { value, isMissing, list, variety, selectedBatches } = props;
  const { visible, open, close } = useModalControls();
  const [isOnBatches, setOnBatches] = useState(value === BatchAllocationEnum.Manual);
  const isEmpty = list.rows.length === 0;
  const askAgain = useAskAgain({ loaded: !isEmpty, error: !!variety && list.error, refetch: list.refresh });
  const count = value === BatchAllocationEnum.Manual && t('countables.batches', { count: selectedBatches.length });
  const chosen = value && [t(`sales.registerSale.${value}`), count].filter(Boolean).join(': ');
  const hint = !variety
    ? t('sales.registerSale.batchVarietyWarning')
    : isEmpty && !list.loading
      ? t('sales.registerSale.batchCountWarning')
      : undefined;
  return (
    <>
      <InputOutlinedButton
        label={t('sales.registerSale.batch')}
        value={chosen}
        renderContent={() => <AppText style={styles.chosen}>{chosen}</AppText>} // narrow phones need two lines
        hint={hint}
        disabled={!variety || isEmpty}
        greyBecause={hint}
        warning={isMissing}
        onPress={open}
        {...askAgain}
      />
      <OverlayModal
        aria-label={t('sales.registerSale.batch')}
        visible={visible}
        onRequestClose={close}
        hasOwnScroll
        bodyStyle={styles.body}
        footer={
          <OptionsFooterBar style={styles.foot}>
            {isOnBatches && (
              <OptionsButton secondary onPress={() => setOnBatches(false)}>
                {t('labels.back')}
              </OptionsButton>
            )}
            {!isOnBatches && value === BatchAllocationEnum.Manual ? (
              <OptionsButton onPress={() => setOnBatches(true)}>{t('labels.continue')}</OptionsButton>
            ) : (
              <OptionsButton greyBecause={tellMissing([!value && t('sales.registerSale.batch')])} onPress={close}>
                {t('labels.ok')}
              </OptionsButton>
            )}
          </OptionsFooterBar>
        }
      >
        {isOnBatches ? <Batches {...props} /> : <Allocations {...props} />}
      </OverlayModal>
    </>
  );
}

function Allocations({ value, onChange }: BatchAllocationPickerProps) {
  const { t } = useIntl();
  return (
    <View accessibilityRole="radiogroup">
      <OptionsHeader title={t('sales.registerSale.batch')} />
      {ALLOCATIONS.map((allocation) => (
        <BatchAllocationListItem
          key={allocation}
          batchAllocation={allocation}
          selected={allocation === value}
          onSelect={onChange}
        />
      ))}
    </View>
  );
}

type BatchAllocationListItemProps = {
  batchAllocation: BatchAllocationEnum;
  selected: boolean;
  onSelect: (allocation: BatchAllocationEnum) => void;
};

function BatchAllocationListItem({ batchAllocation, selected, onSelect }: BatchAllocationListItemProps) {
  const { t } = useIntl();
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={selected}
      onPress={() => onSelect(batchAllocation)}
      style={styles.allocation}
    >
      <Radio checked={selected} />
      <AppText style={styles.label}>{t(`sales.registerSale.${batchAllocation}`)}</AppText>
    </Touchable>
  );
}

function Batches({ list, selectedBatches, countingUnit, onChangeHarvestBatch }: BatchAllocationPickerProps) {
  const { t } = useIntl();
  const { rows } = list;
  const unit = countingUnit && `${t('labels.countIn')}: ${t(`harvest.countingUnit.${countingUnit}`)}`;
  const getReason = (batch: HarvestBatch) => {
    const obstacle = findObstacle(batch, rows, selectedBatches, countingUnit);
    return obstacle && t(`sales.registerSale.${obstacle}`, { choice: unit });
  };
  return (
    <FlatList
      data={rows}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <HarvestBatchListItem
          harvestBatch={item}
          selected={selectedBatches.includes(item.id)}
          greyBecause={getReason(item)}
          onToggle={onChangeHarvestBatch}
        />
      )}
      ListHeaderComponent={<OptionsHeader title={t('sales.registerSale.batch')} />}
      stickyHeaderIndices={[0]}
      ListEmptyComponent={
        list.loading || list.error ? (
          <ScreenLoader
            title={t('harvestBatches.loadingText')}
            error={list.error}
            onRetry={list.refresh}
            style={styles.empty}
          />
        ) : (
          <AppText style={[styles.empty, styles.emptyText]}>{t('sales.registerSale.harvestBatches.emptyText')}</AppText>
        )
      }
      ListFooterComponent={list.growing ? <Spinner style={styles.growing} /> : null}
      onEndReached={() => {
        if (!list.failedToGrow) void list.loadMore();
      }}
      onEndReachedThreshold={1}
      {...usePull(list.refresh)}
      style={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  chosen: { flex: 1, marginRight: 8, fontSize: 16 },
  body: { padding: 0 },
  list: { flexGrow: 0, flexShrink: 1 },
  allocation: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 48, paddingHorizontal: 16 },
  label: { flex: 1, fontSize: 16 },
  empty: { padding: 24 },
  emptyText: { fontSize: 16, textAlign: 'center', color: COLOR_BLACK_60 },
  growing: { margin: 16 },
  foot: { position: 'relative' }, // its list ends above it
});
