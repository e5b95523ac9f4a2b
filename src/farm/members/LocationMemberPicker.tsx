import { useIntl } from '@/i18n';
import { AppPicker, type AppPickerProps } from '@/ui/forms/pickers/AppPicker';
import { OptionsHeader } from '@/ui/forms/options/OptionsHeader';
import { formatUserName } from '@/ui/people/UserPic';
import { useLocationMembers } from './data';
import { getPickableMembers, type LocationMember } from './logic';

type LocationMemberPickerProps = Omit<AppPickerProps, 'data' | 'onChange'> & {
  onChange: (member: LocationMember) => void;
};

/** Picks one of those who work on the farm. The value is an account id. */
export function LocationMemberPicker({ onChange, ...rest }: LocationMemberPickerProps) {
  const { t } = useIntl();
  const { data } = useLocationMembers();
  const members = getPickableMembers(data?.members ?? []);
  return (
    <AppPicker
      keyboardAware
      header={<OptionsHeader title={t('labels.select')} />}
      data={members.map(({ account }) => ({
        id: account.id,
        value: formatUserName(account.firstName, account.lastName, account.email),
      }))}
      onChange={(id) => {
        const member = members.find(({ account }) => account.id === id);
        if (member) onChange(member);
      }}
      {...rest}
    />
  );
}
