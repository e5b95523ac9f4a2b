import { StyleSheet, View } from 'react-native';
import { useLocationPermissions, useLocationQuery } from '@/core/currentFarm';
import { useSave } from '@/core/graphql/useSave';
import { useIntl } from '@/i18n';
import { dateFromApiFormat } from '@/lib/dates';
import { AppText } from '@/ui/AppText';
import { showToast } from '@/ui/feedback/ToastLayer';
import { LightButton } from '@/ui/controls/buttons';
import { useAppNavigation } from '@/ui/navigation';
import { COLOR_BLACK_12, COLOR_GREEN, COLOR_WHITE } from '@/ui/theme';
import { useReImportSiexLocation } from './data';
import { authCastillaLeonStore, CASTILLA_Y_LEON, checkIsCastillaLeonTokenExpired } from './token';

/** Tells when the farm was last brought up to date with the Spanish register, and does it again. */
export function SiexSyncButton() {
  const { t, format } = useIntl();
  const navigation = useAppNavigation();
  const { canManageFarm } = useLocationPermissions();
  const { data } = useLocationQuery({ skip: false }); // everybody on the farm may know
  const reImport = useReImportSiexLocation();
  const { saving, save } = useSave();
  const registration = data?.location?.spanishSpec;
  const synchronizedAt = registration?.synchronizedAt;

  const sync = () => {
    const { authCastillaLeonExpired } = authCastillaLeonStore.getState();
    if (registration?.siexRegion === CASTILLA_Y_LEON && checkIsCastillaLeonTokenExpired(authCastillaLeonExpired))
      navigation.navigate('AuthCastillaLeon', { onDone: () => navigation.goBack() });
    // On the day of the last one, the date stays the same.
    else
      void save(reImport, 'errors.generic.message', () =>
        showToast(`${t('spain.labels.REA')} · ${t('spain.labels.updated')}`),
      );
  };
  return (
    <View style={styles.card}>
      <AppText style={styles.text}>
        {t('spain.labels.REA')}:{' '}
        <AppText weight="bold" style={styles.updated}>
          {t('spain.labels.updated')} ·{' '}
        </AppText>
        {synchronizedAt && format(dateFromApiFormat(synchronizedAt), 'dd MMM, yyyy')}
      </AppText>
      {canManageFarm && (
        <LightButton busy={saving} disabled={!registration} onPress={sync}>
          {t('spain.labels.sync')}
        </LightButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    minHeight: 48,
    paddingLeft: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLOR_BLACK_12,
    backgroundColor: COLOR_WHITE,
  },
  text: { flex: 1, fontSize: 14, lineHeight: 20 },
  updated: { color: COLOR_GREEN },
});
