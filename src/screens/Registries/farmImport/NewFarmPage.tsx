import type { ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import { SignOutDropdown } from '@/core/auth';
import { useFarmCreated, useLocationsContext } from '@/core/currentFarm';
import { type TextKey, useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { AppButton, OutlinedPrimaryButton } from '@/ui/controls/buttons';
import type { IconProps } from '@/ui/icons/icon';
import { useAppNavigation } from '@/ui/navigation';
import { COLOR_BLACK_60 } from '@/ui/theme';
import { OrSeparator } from './OrSeparator';
import { RegistryPage } from './RegistryPage';

type NewFarmPageProps = {
  texts: 'spain.location' | 'switzerland.location';
  Picture: ComponentType<IconProps>;
  /** The first step of taking a farm over */
  importRoute: 'ImportFromRea' | 'ImportFromSwiss';
  /** What is lost without the register */
  note?: TextKey;
  hasBackButton?: boolean;
};

/** Two ways to a new farm: out of the country's register, or by hand. */
export function NewFarmPage({ texts, Picture, importRoute, note, hasBackButton }: NewFarmPageProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const onCreated = useFarmCreated();
  const hasFarms = Boolean(useLocationsContext()?.userLocations?.length);
  const createFarm = () =>
    hasFarms ? navigation.navigate('CreateLocation', { onCreated }) : navigation.navigate('FarmNameInput');
  return (
    <RegistryPage
      headerTitle={t(`${texts}.headerTitle`)}
      headerLeft={hasBackButton ? undefined : <></>}
      headerRight={<SignOutDropdown />}
      Picture={Picture}
      title={t(`${texts}.title`)}
      description={t(`${texts}.description`)}
    >
      <AppButton onPress={() => navigation.navigate(importRoute)}>{t(`${texts}.importButton`)}</AppButton>
      <OrSeparator />
      <OutlinedPrimaryButton onPress={createFarm}>{t(`${texts}.createFarmButton`)}</OutlinedPrimaryButton>
      {note && <AppText style={styles.note}>{t(note)}</AppText>}
    </RegistryPage>
  );
}

const styles = StyleSheet.create({
  note: { marginTop: 8, fontSize: 12, lineHeight: 18, textAlign: 'center', color: COLOR_BLACK_60 },
});
