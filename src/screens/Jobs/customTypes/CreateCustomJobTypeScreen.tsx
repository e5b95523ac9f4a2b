import { useNewRecord } from '@/core/graphql/useNewRecord';
import { useCreateCustomJobType } from '@/farm/jobs/customTypes/data';
import { useIntl } from '@/i18n';
import { FormScreen } from '@/ui/FormScreen';
import type { ScreenProps } from '@/ui/navigation';
import { CustomJobTypeFields } from './CustomJobTypeFields';
import { makeCustomJobTypeInput, NEW_CUSTOM_JOB_TYPE } from './logic';

export function CreateCustomJobTypeScreen({ navigation }: ScreenProps<'CreateCustomJobType'>) {
  const { t } = useIntl();
  const createType = useCreateCustomJobType();
  const { values: draft, change, save } = useNewRecord(NEW_CUSTOM_JOB_TYPE);

  const submit = () =>
    save(
      (key) => createType({ input: makeCustomJobTypeInput(draft) }, key),
      'errors.createCustomJobType.message',
      () => navigation.goBack(),
    );
  return (
    <FormScreen
      modal
      title={t('customJobTypes.createModal.title')}
      action={{ label: t('labels.save'), onPress: submit }}
    >
      <CustomJobTypeFields autoFocus hint={t('customJobTypes.form.hint')} draft={draft} onChange={change} />
    </FormScreen>
  );
}
