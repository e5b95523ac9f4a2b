import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { useMarkedInput } from '@/ui/forms/inputs/markedInputs';
import { MarkedArea } from '@/ui/forms/MarkedArea';
import { toggleId } from '@/ui/forms/options/options';
import { COLOR_BLACK_60 } from '@/ui/theme';
import { SelectableFieldCategory } from './SelectableFieldCategory';
import type { FarmCrops } from './useFarmCrops';

type CropAccessProps = {
  farmCrops: FarmCrops;
  chosenIds: readonly string[];
  onChange: (ids: string[]) => void;
  /** At least one has to be chosen. */
  required?: boolean;
};

/** Chooses the crops of the farm that an advisor may see. */
export function CropAccess({
  farmCrops: { crops, error, refetch },
  chosenIds,
  onChange,
  required = false,
}: CropAccessProps) {
  const { t } = useIntl();
  useMarkedInput(useRef(null), t('fields.meta.category'), !crops); // nobody knows yet what is chosen
  if (!crops)
    return <ScreenLoader title={t('fields.loadingText')} error={error} onRetry={refetch} style={styles.loader} />;
  if (crops.length === 0)
    return (
      <MarkedArea name={t('fields.meta.category')} isMissing={required} frame="loose">
        <AppText style={styles.note}>{t('profile.farmDetails.completeInvitation.noFieldCategories')}</AppText>
      </MarkedArea>
    );

  const shownIds = crops.map(({ id }) => id).filter((id) => chosenIds.includes(id));
  const areAllChosen = shownIds.length === crops.length;
  return (
    <MarkedArea
      name={t('fields.meta.category')}
      isMissing={required && chosenIds.length === 0}
      frame="loose"
      style={styles.crops}
    >
      <SelectableFieldCategory
        category={t('labels.all')}
        checked={areAllChosen}
        onSelect={() => onChange(areAllChosen ? [] : crops.map(({ id }) => id))}
      />
      {crops.map((crop) => (
        <SelectableFieldCategory
          key={crop.id}
          category={crop}
          checked={shownIds.includes(crop.id)}
          onSelect={() => onChange(toggleId(shownIds, crop.id))}
        />
      ))}
    </MarkedArea>
  );
}

const styles = StyleSheet.create({
  loader: { paddingVertical: 24 },
  note: { fontSize: 14, lineHeight: 20, color: COLOR_BLACK_60 },
  crops: { flexDirection: 'row', flexWrap: 'wrap' },
});
