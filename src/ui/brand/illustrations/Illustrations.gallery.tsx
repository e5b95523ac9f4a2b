import { View } from 'react-native';
import * as pictures from './index';

const ground = { backgroundColor: '#066C4B', padding: 12 };

export default {
  welcome: () => (
    <View style={ground}>
      <pictures.WelcomeFieldsPicture width={330} height={283} />
      <pictures.WelcomePlanPicture width={330} height={283} />
      <pictures.WelcomeRecordsPicture width={330} height={283} />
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
  'mountain farm': () => <pictures.MountainFarmPicture />,
};
