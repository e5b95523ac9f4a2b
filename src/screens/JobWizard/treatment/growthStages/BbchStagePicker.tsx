import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type TextKey, useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { AddButton, NewRemoveButton } from '@/ui/controls/buttons';
import { Slider } from '@/ui/controls/Slider';
import { AppPicker } from '@/ui/forms/pickers/AppPicker';
import { COLOR_PRIMARY_50 } from '@/ui/theme';
import { StepSection } from '../../StepSection';
import type { BbchStage } from './useBbchStages';

type BbchStagePickerProps = {
  categoryName: string;
  bbchStages: readonly BbchStage[];
  selectedBbchStageId: string | undefined;
  isExpanded: boolean;
  /** Without a stage: it is asked for, and none is chosen yet. */
  onSelectBbchStage: (stage?: BbchStage) => void;
  onRemove: () => void;
};

/** The growth stage of one crop: its principal stage first, then the stage within that */
export function BbchStagePicker({ categoryName, isExpanded, onRemove, ...choice }: BbchStagePickerProps) {
  const { t } = useIntl();
  return (
    <StepSection
      title={`${t('jobs.configureTreatment.growthStage')} - ${categoryName}`}
      action={
        isExpanded ? (
          <NewRemoveButton accessibilityLabel={`${t('labels.delete')} ${categoryName}`} onPress={onRemove} />
        ) : (
          <AddButton
            accessibilityLabel={`${t('labels.add')} ${categoryName}`}
            onPress={() => choice.onSelectBbchStage()}
          >
            {t('labels.add')}
          </AddButton>
        )
      }
    >
      {isExpanded && <StageChoice {...choice} />}
    </StepSection>
  );
}

type StageChoiceProps = Pick<BbchStagePickerProps, 'bbchStages' | 'selectedBbchStageId' | 'onSelectBbchStage'>;

function StageChoice({ bbchStages, selectedBbchStageId, onSelectBbchStage }: StageChoiceProps) {
  const { t } = useIntl();
  const groups = [...new Set(bbchStages.map(({ groupCode }) => groupCode))].sort((a, b) => a - b);
  const selected = bbchStages.find(({ id }) => id === selectedBbchStageId);
  const [pickedGroup, setPickedGroup] = useState(groups[0]);
  const group = selected?.groupCode ?? pickedGroup;

  const pickGroup = (picked: number) => {
    setPickedGroup(picked);
    if (selected && selected.groupCode !== picked) onSelectBbchStage();
  };
  return (
    <View style={styles.choice}>
      <AppText style={styles.small}>{t('jobs.configureTreatment.growthStageBbch')}</AppText>
      <BbchGroupSlider availableGroups={groups} selectedGroup={group} onSelectGroup={pickGroup} />
      <AppPicker
        data={bbchStages
          .filter(({ groupCode }) => groupCode === group)
          .map(({ id, bbchCode, name }) => ({ id, value: `${bbchCode} - ${name}` }))}
        value={selectedBbchStageId}
        required
        placeholder={t('jobs.configureTreatment.selectStage')}
        accessibilityLabel={t('jobs.configureTreatment.selectStage')}
        onChange={(id) => onSelectBbchStage(bbchStages.find((stage) => stage.id === id))}
        containerStyle={null}
      />
    </View>
  );
}

type BbchGroupSliderProps = {
  availableGroups: readonly number[];
  selectedGroup: number;
  onSelectGroup: (group: number) => void;
};

function BbchGroupSlider({ availableGroups, selectedGroup, onSelectGroup }: BbchGroupSliderProps) {
  const { t } = useIntl();
  const getName = (group: number) => t(`jobs.configureTreatment.bbchGroups.${group}` as TextKey);
  const label = (group: number) => (
    <AppText weight="bold" style={[styles.small, styles.group]}>
      {getName(group)}
    </AppText>
  );
  if (availableGroups.length < 2) return label(selectedGroup);
  return (
    <Slider
      accessibilityLabel={t('jobs.configureTreatment.growthStageBbch')}
      value={Math.max(0, availableGroups.indexOf(selectedGroup))}
      max={availableGroups.length - 1}
      ticks={[...availableGroups.keys()]}
      onChange={(index) => onSelectGroup(availableGroups[index])}
      describe={(index) => getName(availableGroups[index])}
      renderLabel={(index) => label(availableGroups[index])}
    />
  );
}

const styles = StyleSheet.create({
  choice: { gap: 12 },
  small: { fontSize: 13 },
  group: { color: COLOR_PRIMARY_50 },
});
