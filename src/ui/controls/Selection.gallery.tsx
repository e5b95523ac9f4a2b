import { useState } from 'react';
import { View } from 'react-native';
import { CloseableChip, TouchableChip } from './chips';
import { Checkbox, Radio } from './selection';

const row = { flexDirection: 'row', flexWrap: 'wrap', gap: 16 } as const;
const wrap = { flexDirection: 'row', flexWrap: 'wrap' } as const;

export default {
  Checkbox: () => (
    <View style={row}>
      <Checkbox />
      <Checkbox checked />
      <Checkbox disabled />
      <Checkbox disabled checked />
    </View>
  ),
  Radio: () => (
    <View style={row}>
      <Radio />
      <Radio checked />
    </View>
  ),
  TouchableChip: () => {
    const [picked, setPicked] = useState('Fungus');
    return (
      <View style={wrap}>
        {['Fungus', 'Insect', 'Weed', 'Deficiency', 'Bacterium'].map((name) => (
          <TouchableChip key={name} active={name === picked} disabled={name === 'Weed'} onPress={() => setPicked(name)}>
            {name}
          </TouchableChip>
        ))}
      </View>
    );
  },
  CloseableChip: () => (
    <View style={wrap}>
      <CloseableChip peachCheap>Powdery mildew</CloseableChip>
      <CloseableChip peachCheap hideCloseButton>
        Apple scab
      </CloseableChip>
      <CloseableChip peachCheap disabled>
        Aphids
      </CloseableChip>
      <CloseableChip active>Codling moth</CloseableChip>
      <CloseableChip peachCheap>
        A cause whose name is longer than the whole width of any phone that we know of
      </CloseableChip>
    </View>
  ),
};
