import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { AccountRoleEnum } from '@/core/schema/enums';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';
import { COLOR_BLACK_60 } from '@/ui/theme';
import { CropAccess } from './CropAccess';

type AccessSectionProps = ComponentProps<typeof CropAccess> & { role: AccountRoleEnum };

/** What a role opens to somebody. For an advisor it can be chosen. */
export function AccessSection({ role, ...crops }: AccessSectionProps) {
  const { t } = useIntl();
  const text = role === AccountRoleEnum.Driver ? 'crewDescription' : 'managerDescription';
  return (
    <>
      <SectionTitle line title="labels.access" />
      {role === AccountRoleEnum.Advisor ? (
        <CropAccess {...crops} />
      ) : (
        <AppText style={styles.text}>{t(`profile.farmDetails.invitePeople.${text}`)}</AppText>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 14, lineHeight: 20, color: COLOR_BLACK_60 },
});
