import { type ComponentProps, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useProfile } from '@/core/profile';
import type { HarvestCountingUnitEnum } from '@/core/schema/enums';
import { GeolocationPickerModal, LocationPoint } from '@/farm/fieldMap';
import { FieldsPicker } from '@/farm/fieldPicker/FieldsPicker';
import type { useHarvestPhotos } from '@/farm/harvests/data';
import { HarvestCountInPicker } from '@/farm/harvests/HarvestCountInPicker';
import { RatingField } from '@/farm/harvests/RatingField';
import { useTeamsData, useTimesheetEmployees } from '@/farm/teams/data';
import { WorkerList } from '@/farm/teams/WorkerList';
import { type TextKey, useIntl } from '@/i18n';
import { toDayKey } from '@/lib/dates';
import { getNow } from '@/lib/farmCalendar';
import { MarkedArea } from '@/ui/forms/MarkedArea';
import { FormScreen } from '@/ui/FormScreen';
import { AppText } from '@/ui/AppText';
import { OutlinedButton } from '@/ui/controls/buttons';
import { CalendarField } from '@/ui/forms/calendar/CalendarField';
import { InputHelper } from '@/ui/forms/inputs/InputHelper';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { ChoiceChip } from '@/ui/forms/record/ChoiceChip';
import { type Form, textField } from '@/ui/forms/record/form';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';
import { CameraIcon, PinIcon } from '@/ui/icons';
import { useModalControls } from '@/ui/overlays/useModalControls';
import { LocationImage } from '@/ui/photos/LocationImage';
import { COLOR_MAIN } from '@/ui/theme';
import { Amount } from './Amount';
import { ClosedNotice } from './ClosedNotice';
import { findMissing, getCommonVarieties, type HarvestDraft, keepUnseen } from './draft';

type HarvestFormProps = Pick<ComponentProps<typeof FormScreen>, 'title' | 'modal'> & {
  form: Form<HarvestDraft>;
  photos: ReturnType<typeof useHarvestPhotos>;
  /** A stored harvest keeps its day, fields, variety and counting unit. */
  isEditing?: boolean;
  /** The harvest of a job is picked now, on its fields, and counted as the job says. */
  isOfJob?: boolean;
  /** Given whether everything is there and can be read */
  renderActions: (isComplete: boolean, sayWhy: () => void) => ReactNode;
};

const COUNTING_TITLES: Record<HarvestCountingUnitEnum, TextKey> = {
  BOXES: 'harvest.registerHarvest.boxes',
  WEIGHT: 'harvest.registerHarvest.weight',
  PIECES: 'harvest.countingUnit.PIECES',
};

/** What is asked of a harvest, new or stored */
export function HarvestForm({
  form,
  photos,
  isEditing = false,
  isOfJob = false,
  renderActions,
  ...header
}: HarvestFormProps) {
  const { t } = useIntl();
  const { values, change } = form;
  const isNew = !isEditing && !isOfJob;
  const [inputs] = useState(() => new InputHelper(['amount', 'comment']));
  const pointPicker = useModalControls();
  return (
    <FormScreen {...header} renderFoot={(isHeld, sayWhy) => renderActions(!isHeld, sayWhy)}>
      <SectionTitle title="harvest.registerHarvest.details" />
      {isNew && (
        <CalendarField
          label={t('harvest.registerHarvest.date')}
          hint={t('harvest.registerHarvest.dateFormat')}
          value={values.date}
          onChange={(date) => change({ date })}
        />
      )}
      <FieldsPicker
        label={t('harvest.registerHarvest.field')}
        fields={values.fields}
        onChange={(fields) => change({ fields })}
        commonCategoryAndVarietiesOnly
        disabled={!isNew}
      />
      {!isEditing && values.date === toDayKey(getNow()) && <ClosedNotice fields={values.fields} />}
      <Varieties form={form} disabled={isEditing} />

      {isNew && (
        <>
          <SectionTitle title="labels.countIn" />
          <HarvestCountInPicker
            label={t('labels.countIn')}
            value={values.countingUnit}
            onChange={(countingUnit) => change({ countingUnit })}
          />
        </>
      )}
      {isOfJob && <SectionTitle title={COUNTING_TITLES[values.countingUnit]} />}
      <Amount form={form} inputProps={inputs.getInputProps('amount')} />

      <SectionTitle title="harvest.registerHarvest.team" />
      <Workers form={form} />
      <SectionTitle title="harvest.registerHarvest.quality" />
      <MarkedArea
        name={t('harvest.registerHarvest.quality')}
        isMissing={findMissing(values).quality}
        style={styles.quality}
      >
        <RatingField value={values.quality} onChange={(quality) => change({ quality })} />
      </MarkedArea>
      <SectionTitle title="harvest.registerHarvest.comment" />
      <InputOutlined
        {...inputs.getInputProps('comment')}
        multiline
        accessibilityLabel={t('harvest.registerHarvest.comment')}
        placeholder={t('harvest.registerHarvest.commentPlaceholder')}
        {...textField(form, 'comment')}
      />

      {values.point && (
        <LocationPoint
          point={values.point}
          onPress={pointPicker.open}
          removable
          onRemove={() => change({ point: null })}
        />
      )}
      {photos.images.map((image) => (
        <LocationImage
          key={image.localId}
          image={image}
          removable
          confirmBeforeRemove={isEditing}
          onImageRemove={photos.deleteImage}
          onSendAgain={photos.sendAgain}
        />
      ))}
      <View style={styles.attach}>
        <OutlinedButton prepend={<CameraIcon color={COLOR_MAIN} />} onPress={photos.pickImages} style={styles.button}>
          {t('labels.photo')}
        </OutlinedButton>
        {!values.point && (
          <OutlinedButton prepend={<PinIcon color={COLOR_MAIN} />} onPress={pointPicker.open} style={styles.button}>
            {t('labels.location')}
          </OutlinedButton>
        )}
      </View>
      <GeolocationPickerModal
        visible={pointPicker.visible}
        point={values.point}
        onChange={(point) => change({ point })}
        onRequestClose={pointPicker.close}
      />
    </FormScreen>
  );
}

/** What grew there when it was picked may be gone by now: it has its chip all the same. */
function Varieties({ form: { values, change }, disabled }: { form: Form<HarvestDraft>; disabled: boolean }) {
  const { t } = useIntl();
  const { fields, variety } = values;
  const names = new Set([...getCommonVarieties(fields), ...(variety ? [variety] : [])]);
  return (
    (names.size > 0 || fields.length > 0) && (
      <MarkedArea
        name={t('fields.meta.variety')}
        isMissing={findMissing(values).variety}
        frame={names.size === 0 ? 'loose' : undefined}
        style={styles.varieties}
      >
        {names.size === 0 && <AppText>{`${t('fields.meta.variety')}: -`}</AppText>}
        {[...names].map((name) => (
          <ChoiceChip
            key={name}
            label={name}
            isSelected={name === variety}
            disabled={disabled}
            onPress={() => change({ variety: name })}
          />
        ))}
      </MarkedArea>
    )
  );
}

function Workers({ form: { values, change } }: { form: Form<HarvestDraft> }) {
  const { t } = useIntl();
  const { id: ownId } = useProfile();
  const { teams } = useTeamsData();
  const leadIds = useTimesheetEmployees().map(({ id }) => id);
  const { workers } = values;
  const isLedByHim = (teamId: string) => teams.find(({ id }) => id === teamId)?.teamLead.id === ownId;
  return (
    <WorkerList
      choice={workers}
      onChange={(chosen) => change({ workers: keepUnseen(chosen, workers, { teams, leadIds }) })}
      teamPickerLabel={t('harvest.registerHarvest.teamPlaceholder')}
      pickerTitle={t('harvest.registerHarvest.teamPickerTitle')}
      onlyOwnTeams={workers.teamIds.every(isLedByHim) && workers.teamLeadIds.every((id) => id === ownId)}
    />
  );
}

const styles = StyleSheet.create({
  quality: { marginBottom: 24 },
  varieties: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginBottom: 24 },
  attach: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginTop: 8 },
  button: { gap: 8, minHeight: 44, marginRight: 0, borderRadius: 22 },
});
