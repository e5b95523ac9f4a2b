import { View } from 'react-native';
import { AppText } from '../AppText';
import { SettingsIcon } from '../icons';
import { COLOR_BLACK_87, COLOR_MAIN } from '../theme';
import { AppHeader } from './AppHeader';
import { HeaderBannerContext } from './banner';
import { ActionButton, CloseButton, LeftButton } from './buttons';
import { ModalTitle, ScreenHeader } from './ScreenHeader';

const banner = {
  element: (
    <View style={{ height: 34, backgroundColor: COLOR_MAIN, alignItems: 'center', justifyContent: 'center' }}>
      <AppText weight="bold" style={{ fontSize: 14, color: 'white' }}>
        Recording 01:02:05
      </AppText>
    </View>
  ),
  height: 34,
  hiddenOn: [],
};

export default {
  title: () => <AppHeader title="Weather stations" hasBottomBorder />,
  'long title': () => <AppHeader title="Konfiguration der Bewässerungsanlagen und Ventile" hasBottomBorder />,
  subtitle: () => <AppHeader title="Storåkeren" subtitle="Solberg gård" hasBottomBorder />,
  action: () => <AppHeader title="New harvest" headerRight={<ActionButton>Save</ActionButton>} hasBottomBorder />,
  'disabled action': () => (
    <AppHeader title="Crop" headerRight={<ActionButton disabled>Сохранить</ActionButton>} hasBottomBorder />
  ),
  modal: () => <AppHeader modal title="Edit field" headerRight={<ActionButton>Done</ActionButton>} hasBottomBorder />,
  icon: () => (
    <AppHeader
      title="Notes"
      headerRight={
        <LeftButton accessibilityLabel="Settings">
          <SettingsIcon color={COLOR_BLACK_87} />
        </LeftButton>
      }
      hasBottomBorder
    />
  ),
  'running job': () => (
    <HeaderBannerContext value={banner}>
      <AppHeader title="Harvest" hasBottomBorder />
    </HeaderBannerContext>
  ),
  'put together by hand': () => (
    <ScreenHeader>
      <CloseButton />
      <ModalTitle style={{ flex: 1 }}>Pick a date</ModalTitle>
      <LeftButton disabled accessibilityLabel="Settings">
        <SettingsIcon color={COLOR_BLACK_87} />
      </LeftButton>
    </ScreenHeader>
  ),
};
