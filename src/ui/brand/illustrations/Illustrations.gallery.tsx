import { View } from 'react-native';
import * as pictures from './index';
import * as states from './states';
import * as stations from './stations';

const ground = { backgroundColor: '#066C4B', padding: 12 };

export default {
  welcome: () => (
    <View style={ground}>
      <pictures.WelcomeFieldsPicture width={330} height={283} />
      <pictures.WelcomePlanPicture width={330} height={283} />
      <pictures.WelcomeRecordsPicture width={330} height={283} />
    </View>
  ),
  'empty places': () => (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 16 }}>
      <states.NothingYetPicture />
      <states.NoResultsPicture />
      <states.NotLoadedPicture />
    </View>
  ),
  'leaf wall': () => <pictures.LeafWallPicture />,
  'registry marks': () => (
    <View style={{ flexDirection: 'row', gap: 16 }}>
      <pictures.SpainRegistryMark />
      <View style={{ backgroundColor: '#326799', padding: 8 }}>
        <pictures.CastleMark />
      </View>
    </View>
  ),
  'makers of weather stations': () => (
    <View style={{ flexDirection: 'row', gap: 16 }}>
      {[stations.DavisLogo, stations.SencropLogo, stations.MetosLogo].flatMap((Logo, index) => [
        <Logo key={index} />,
        <Logo key={`${index} small`} width={44} height={44} />,
      ])}
    </View>
  ),
  'weather stations': () => (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
      <stations.LeafcropPicture width={170} height={170} />
      <stations.PackSensorPlusPicture width={170} height={170} />
      <stations.SoilcropPicture width={170} height={170} />
      <stations.WeatherProPicture width={170} height={170} />
    </View>
  ),
  'mountain farm': () => <pictures.MountainFarmPicture />,
};
