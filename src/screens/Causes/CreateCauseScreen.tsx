import { StyleSheet } from 'react-native';
import { useNewRecord } from '@/core/graphql/useNewRecord';
import { useCreateCauseHandler } from '@/farm/causes/data';
import { useIntl } from '@/i18n';
import { FieldWrapper } from '@/ui/forms/fields/FieldWrapper';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { MarkedArea } from '@/ui/forms/MarkedArea';
import { FormScreen } from '@/ui/FormScreen';
import { Divider } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { CauseTypeChips } from './CauseTypeChips';
import { EMPTY_CAUSE, findMissing, makeCauseInput } from './logic';

/** A new cause of the farm's own, or of an advisor's. Whoever opened it is handed the cause, and closes it. */
export function CreateCauseScreen({ navigation, route }: ScreenProps<'CreateCause'>) {
  const { t } = useIntl();
  const { onCreated = () => navigation.goBack() } = route.params ?? {};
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
      contentStyle={styles.content}
    >
      <FieldWrapper label={t('causes.form.details')}>
        <InputOutlined
          dense
          label={t('causes.form.name')}
          value={draft.name}
          warning={missing.name}
          onChangeText={(name) => change({ name })}
        />
      </FieldWrapper>
      <Divider />
      <FieldWrapper label={t('causes.form.causeType')}>
        <MarkedArea name={t('causes.form.causeType')} isMissing={missing.type}>
          <CauseTypeChips value={draft.type} onChange={(type) => change({ type })} />
        </MarkedArea>
      </FieldWrapper>
      <Divider />
      <FieldWrapper label={t('causes.form.optional')}>
        <InputOutlined
          dense
          multiline
          label={t('causes.form.description')}
          value={draft.description}
          onChangeText={(description) => change({ description })}
          style={styles.description}
        />
      </FieldWrapper>
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 0, paddingTop: 0 },
  description: { minHeight: 92 },
});
