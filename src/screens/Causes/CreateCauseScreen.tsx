import { StyleSheet } from 'react-native';
import { useNewRecord } from '@/core/graphql/useNewRecord';
import { type Cause, useCreateCauseHandler } from '@/farm/causes/data';
import { useIntl } from '@/i18n';
import { useTellSaved } from '@/ui/feedback/useTellSaved';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { MarkedArea } from '@/ui/forms/MarkedArea';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';
import { FormScreen } from '@/ui/FormScreen';
import type { ScreenProps } from '@/ui/navigation';
import { CauseTypeChips } from './CauseTypeChips';
import { EMPTY_CAUSE, findMissing, makeCauseInput } from './logic';

/** A new cause of the farm's own, or of an advisor's. Whoever opened it is handed the cause, and closes it. */
export function CreateCauseScreen({ navigation, route }: ScreenProps<'CreateCause'>) {
  const { t } = useIntl();
  const tellSaved = useTellSaved();
  const comeBack = ({ name }: Cause) => {
    tellSaved(name); // the farm's list is long
    navigation.goBack();
  };
  const { onCreated = comeBack } = route.params ?? {};
  const createCause = useCreateCauseHandler();
  const { values: draft, change, save } = useNewRecord(EMPTY_CAUSE);
  const missing = findMissing(draft);
  const input = makeCauseInput(draft);

  const submit = () => input && save((key) => createCause(input, key), 'errors.createCause.message', onCreated);
  return (
    <FormScreen
      modal
      title={t('causes.createCause.title')}
      action={{ label: t('labels.save'), onPress: input ? submit : undefined }}
    >
      <SectionTitle title="causes.form.details" />
      <InputOutlined
        dense
        label={t('causes.form.name')}
        value={draft.name}
        warning={missing.name}
        onChangeText={(name) => change({ name })}
      />
      <SectionTitle line title="causes.form.causeType" />
      <MarkedArea name={t('causes.form.causeType')} isMissing={missing.type} style={styles.types}>
        <CauseTypeChips value={draft.type} onChange={(type) => change({ type })} />
      </MarkedArea>
      <SectionTitle line title="causes.form.optional" />
      <InputOutlined
        dense
        multiline
        label={t('causes.form.description')}
        value={draft.description}
        onChangeText={(description) => change({ description })}
        style={styles.description}
      />
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  types: { marginTop: -8, marginBottom: 24 }, // chips bring a gap above them
  description: { minHeight: 92 },
});
