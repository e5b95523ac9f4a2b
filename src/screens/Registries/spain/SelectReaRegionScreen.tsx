import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useGetSiexRegions } from '@/farm/registries/data';
import { CASTILLA_Y_LEON } from '@/farm/registries/token';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { SpainRegistryMark } from '@/ui/brand/illustrations';
import { FormScreen } from '@/ui/FormScreen';
import { AutocompletablePicker } from '@/ui/forms/itemList/AutocompletablePicker';
import { makeSearchableList } from '@/ui/forms/itemList/items';
import type { ScreenProps } from '@/ui/navigation';
import { COLOR_BLACK_60 } from '@/ui/theme';
import { RegisterLoader } from '../farmImport/RegisterLoader';
import { RegistryHeading } from '../farmImport/RegistryPage';

/** Each region keeps a register of its own. */
export function SelectReaRegionScreen({ navigation }: ScreenProps<'SelectReaRegion'>) {
  const { t } = useIntl();
  const { data, error, refetch } = useGetSiexRegions();
  const [region, setRegion] = useState('');
  const title = t('spain.location.headerTitle');
  if (error && !data) return <RegisterLoader title={title} error={error} refetch={refetch} />;

  const openFarms = () =>
    region === CASTILLA_Y_LEON
      ? navigation.navigate('AuthCastillaLeon')
      : navigation.navigate('ImportReaFarm', { region });
  return (
    <FormScreen
      title={title}
      action={{ label: t('spain.connectToRea.importFarmButton'), onPress: openFarms }}
      actionAtFoot
    >
      <RegistryHeading
        Picture={SpainRegistryMark}
        title={t('spain.connectToRea.title')}
        description={t('spain.connectToRea.selectRegionDescription')}
      />
      <AutocompletablePicker
        forceMatch
        label={t('spain.connectToRea.selectRegion')}
        value={region}
        warning={!region}
        disabled={!data}
        data={makeSearchableList(
          (data?.getSiexRegions ?? []).map(({ name, active }) => ({
            key: name,
            value: name,
            greyBecause: active ? undefined : t('spain.connectToRea.selectRegionHelperText'),
          })),
        )}
        onExit={({ key }) => setRegion(key)}
        testID="region"
      />
      <AppText style={styles.note}>{t('spain.connectToRea.selectRegionHelperText')}</AppText>
    </FormScreen>
  );
}

const styles = StyleSheet.create({ note: { fontSize: 12, lineHeight: 18, color: COLOR_BLACK_60 } });
