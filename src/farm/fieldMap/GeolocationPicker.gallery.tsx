import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { noop } from '@/lib/values';
import { DemoFarm, demoFields } from '../fields/testing/DemoFarm';
import { GeolocationPickerModal } from './GeolocationPickerModal';
import { getLabelCenter } from './labels';
import { LocationPoint } from './LocationPoint';

const { latitude, longitude } = getLabelCenter(demoFields[6]);
const point = { x: longitude, y: latitude };

function Picker({ from }: { from?: typeof point }) {
  const [visible, setVisible] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setVisible(true));
    return () => clearTimeout(timer);
  }, []);
  return (
    <DemoFarm>
      <GeolocationPickerModal visible={visible} point={from} onChange={noop} onRequestClose={() => setVisible(false)} />
    </DemoFarm>
  );
}

export default {
  tile: () => (
    <DemoFarm>
      <View style={{ width: 200, padding: 16 }}>
        <LocationPoint point={point} fields={demoFields} removable />
      </View>
    </DemoFarm>
  ),
  'with a point': () => <Picker from={point} />,
  'without a point': () => <Picker />,
};
