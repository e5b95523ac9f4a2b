import { useSave } from '@/core/graphql/useSave';
import { useAcceptEnterpriseCompanyAccess } from '@/farm/companies/data';
import {
  defaultFormValues,
  formValuesToEnterpriseCompanyAccessInput,
  type Permissions,
} from '@/farm/companies/permissions';
import { useFarmCrops } from '@/farm/members/cropAccess/useFarmCrops';
import { useValues } from '@/ui/forms/useValues';
import type { ScreenProps } from '@/ui/navigation';
import { SharingPage } from './form/SharingPage';

/** What a company that asks for access is to get. At first these are all crops of the farm, and no more than its fields. */
export function AcceptDataSharingScreen({ navigation, route }: ScreenProps<'AcceptDataSharing'>) {
  const { invitation, onDone } = route.params;
  const { location, company } = invitation;
  const farmCrops = useFarmCrops(location.locationId);
  const accept = useAcceptEnterpriseCompanyAccess();
  const { save } = useSave();
  const { values: changed, change } = useValues<Partial<Permissions>>({});
  const values = { ...defaultFormValues, categoryIds: farmCrops.crops?.map(({ id }) => id) ?? [], ...changed };

  const leave = onDone ?? navigation.goBack;
  const submit = () => {
    const input = formValuesToEnterpriseCompanyAccessInput(values);
    const variables = { locationId: location.locationId, companyId: company.id, input };
    void save((key) => accept(variables, key), 'errors.acceptPartnership.message', leave);
  };
  return (
    <SharingPage
      companyName={company.name ?? ''}
      farmCrops={farmCrops}
      values={values}
      onChange={change}
      onCancel={leave}
      onSave={submit}
    />
  );
}
