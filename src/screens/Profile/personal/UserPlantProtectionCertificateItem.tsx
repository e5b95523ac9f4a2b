import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Profile } from '@/core/profile';
import { useIntl } from '@/i18n';
import { useCurrentDate } from '@/lib/useCurrentDate';
import { AppText } from '@/ui/AppText';
import { askToDelete } from '@/ui/askToConfirm';
import { NewRemoveButton } from '@/ui/controls/buttons';
import { FooterButton } from '@/ui/controls/footerButtons';
import { SettingsItem } from '@/ui/forms/fields/SettingsItem';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { MarkedForm } from '@/ui/forms/MarkedForm';
import { DayField } from '@/ui/forms/record/DayField';
import { COLOR_MAIN } from '@/ui/theme';
import { isExpired, type SubmitChange } from './logic';

type CertificateProps = {
  plantProtectionCertificate: Profile['plantProtectionCertificate'];
  disabled: boolean;
  onSubmit: SubmitChange;
};

/** What allows the user to spray. Closed, the row shows what is stored. */
export function UserPlantProtectionCertificateItem(props: CertificateProps) {
  const { t } = useIntl();
  const [isOpen, setOpen] = useState(false);
  const { registrationNumber, expirationDate } = props.plantProtectionCertificate ?? {};
  const hasExpired = isExpired(expirationDate, useCurrentDate());
  return (
    <SettingsItem
      label={t('profile.personalInformation.plantProtectionCertificate.title')}
      editing={isOpen}
      toggleEditing={() => setOpen(!isOpen)}
      disabled={props.disabled}
    >
      {isOpen ? (
        <CertificateForm {...props} onDone={() => setOpen(false)} />
      ) : (
        registrationNumber && (
          <>
            <AppText style={[styles.value, hasExpired && styles.expired]}>{registrationNumber}</AppText>
            {hasExpired && (
              <AppText style={[styles.note, styles.expired]}>
                {t('profile.personalInformation.plantProtectionCertificate.certExpired')}
              </AppText>
            )}
          </>
        )
      )}
    </SettingsItem>
  );
}

/** Lives as long as the row is open: it begins with what is stored. */
function CertificateForm({
  plantProtectionCertificate: stored,
  disabled,
  onSubmit,
  onDone,
}: CertificateProps & { onDone: () => void }) {
  const { t } = useIntl();
  const [registrationNumber, setNumber] = useState(stored?.registrationNumber ?? '');
  const [expirationDate, setDate] = useState(stored?.expirationDate ?? '');
  const hasNumber = registrationNumber.trim() !== '';
  const hasExpired = isExpired(expirationDate, useCurrentDate());
  const certificate = { registrationNumber, expirationDate };
  return (
    <MarkedForm>
      {(missing) => (
        <View style={styles.form}>
          <InputOutlined
            label={t('profile.personalInformation.plantProtectionCertificate.registrationNumber')}
            value={registrationNumber}
            onChangeText={setNumber}
            invalid={!hasNumber}
          />
          <DayField
            label={t('profile.personalInformation.plantProtectionCertificate.validUntil')}
            value={expirationDate}
            onChange={(date) => setDate(date.slice(0, 10))} // a plain day
            invalid={!expirationDate}
            hint={hasExpired ? t('profile.personalInformation.plantProtectionCertificate.certExpired') : undefined}
          />
          <View style={styles.buttons}>
            <FooterButton
              small
              disabled={disabled}
              greyBecause={missing}
              onPress={() => onSubmit({ plantProtectionCertificate: certificate }, onDone)}
            >
              {t('labels.save')}
            </FooterButton>
            {stored?.registrationNumber && (
              <NewRemoveButton
                accessibilityLabel={`${t('labels.delete')} ${t('profile.personalInformation.plantProtectionCertificate.title')}`}
                disabled={disabled}
                onPress={() =>
                  askToDelete(t('prompts.deleteNamed.title', { name: registrationNumber }), () =>
                    onSubmit({ plantProtectionCertificate: null }, onDone),
                  )
                }
              />
            )}
          </View>
        </View>
      )}
    </MarkedForm>
  );
}

const styles = StyleSheet.create({
  value: { fontSize: 16 },
  expired: { color: COLOR_MAIN },
  note: { fontSize: 12 },
  form: { paddingTop: 8 },
  buttons: { flexDirection: 'row', alignItems: 'center', gap: 16 },
});
