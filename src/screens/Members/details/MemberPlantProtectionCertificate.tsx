import { format } from 'date-fns/format';
import { StyleSheet } from 'react-native';
import { useIntl } from '@/i18n';
import { dayFromApiFormat, DISPLAY_DATE_FORMAT } from '@/lib/dates';
import { getDayFormat } from '@/lib/farmCalendar';
import { AppText } from '@/ui/AppText';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { COLOR_BLACK_60 } from '@/ui/theme';

type MemberPlantProtectionCertificateProps = {
  registrationNumber: string;
  /** A day as the server holds it; empty where there is none */
  expirationDate: string;
};

/** What allows somebody to spray. He enters it himself. */
export function MemberPlantProtectionCertificate({
  registrationNumber,
  expirationDate,
}: MemberPlantProtectionCertificateProps) {
  const { t } = useIntl();
  return (
    <>
      <AppText style={styles.title}>{t('profile.personalInformation.plantProtectionCertificate.title')}</AppText>
      <InputOutlined
        disabled
        label={t('profile.personalInformation.plantProtectionCertificate.registrationNumber')}
        value={registrationNumber}
      />
      <InputOutlined
        disabled
        label={t('profile.personalInformation.plantProtectionCertificate.validUntil')}
        value={expirationDate && format(dayFromApiFormat(expirationDate), getDayFormat(DISPLAY_DATE_FORMAT))}
      />
    </>
  );
}

const styles = StyleSheet.create({ title: { marginBottom: 8, fontSize: 14, color: COLOR_BLACK_60 } });
