import { useState } from 'react';
import { changeLatest } from '@/core/graphql/changeLatest';
import { useEditedRecord } from '@/core/graphql/useEditedRecord';
import { useNewRecord } from '@/core/graphql/useNewRecord';
import { useSave } from '@/core/graphql/useSave';
import {
  type Customer,
  useCreateCustomer,
  useEditCustomer,
  useReadCustomer,
  useUploadCustomerImage,
} from '@/farm/customers/data';
import { makeCustomerInput } from '@/farm/customers/logic';
import { useIntl } from '@/i18n';
import { useTellSaved } from '@/ui/feedback/useTellSaved';
import type { ScreenProps } from '@/ui/navigation';
import { type CustomerImage, CustomerForm } from './CustomerForm';
import { type CustomerDraft, EMPTY_CUSTOMER, makeDraftInput, toCustomerDraft } from './draft';
import { useCustomerDefaults } from './useCustomerDefaults';

/** Somebody to whom the farm sells, new or to be corrected */
export function SaveCustomerScreen({ navigation, route }: ScreenProps<'SaveCustomer'>) {
  const { customer, onCreated } = route.params ?? {};
  const tellSaved = useTellSaved();
  const leave = (saved: Customer) => {
    if (onCreated) onCreated(saved);
    else tellSaved(saved.name);
    navigation.goBack();
  };
  return customer ? <EditedCustomer customer={customer} onSaved={leave} /> : <NewCustomer onSaved={leave} />;
}

type Saved = { onSaved: (customer: Customer) => void };

type NewCustomerDraft = CustomerDraft & { image?: CustomerImage };

function NewCustomer({ onSaved }: Saved) {
  const { t } = useIntl();
  const { values: entered, change, save } = useNewRecord<NewCustomerDraft>(EMPTY_CUSTOMER);
  const { image, ...draft } = entered;
  const values = useCustomerDefaults(draft);
  const createCustomer = useCreateCustomer();
  const uploadImage = useUploadCustomerImage();
  const submit = () =>
    save(
      (key) => createCustomer({ input: { ...makeDraftInput(values, image), archived: false } }, key),
      'errors.createCustomer.message',
      onSaved,
    );
  return (
    <CustomerForm
      title={t('customers.createModal.title')}
      form={{ values, change }}
      customer={{ id: '', name: values.name, image }}
      onPick={async (file, key) => change({ image: await uploadImage({ file }, key) })}
      onSave={() => void submit()}
    />
  );
}

function EditedCustomer({ customer, onSaved }: Saved & { customer: Customer }) {
  const { t } = useIntl();
  const { id } = customer;
  const readCustomer = useReadCustomer();
  const editCustomer = useEditCustomer();
  const uploadImage = useUploadCustomerImage();
  const { save } = useSave();
  const [image, setImage] = useState(customer.image);
  const read = () => readCustomer(id);
  const edited = useEditedRecord(customer, read, toCustomerDraft);
  const values = useCustomerDefaults(edited.values);

  const submit = () =>
    save(
      () =>
        edited.saveLatest((draft, latest) => {
          const country = draft.country || values.country;
          const input = makeDraftInput({ ...draft, country }, latest.image);
          return editCustomer({ customerId: id, input: { zip: null, ...input, archived: latest.archived } });
        }),
      'errors.editCustomer.message',
      onSaved,
    );
  return (
    <CustomerForm
      title={t('customers.editModal.title')}
      form={{ values, change: edited.change }}
      customer={{ ...customer, image }}
      // He has it at once, whatever becomes of the rest of the form.
      onPick={async (file, key) => {
        const { filename: imageName } = await uploadImage({ file }, key);
        const saved = await changeLatest(read, (latest) =>
          editCustomer({ customerId: id, input: { ...makeCustomerInput(latest), imageName } }),
        );
        setImage(saved.image);
      }}
      onSave={() => void submit()}
    />
  );
}
