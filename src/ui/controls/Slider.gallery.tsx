import { useState } from 'react';
import { AppText } from '../AppText';
import { Slider } from './Slider';

const STAGES = ['Bud development', 'Leaf development', 'Flowering', 'Fruit ripening'];

export default {
  Fine: () => {
    const [percentage, setPercentage] = useState(100);
    const describe = (value: number) => `${value} %`;
    return (
      <Slider
        accessibilityLabel="Tree volume"
        value={percentage}
        onChange={setPercentage}
        max={400}
        ticks={[0, 100, 200, 300, 400]}
        step={10}
        describe={describe}
        renderLabel={(value) => <AppText>{describe(value)}</AppText>}
      />
    );
  },
  Stages: () => {
    const [stage, setStage] = useState(3);
    const describe = (index: number) => STAGES[index];
    return (
      <Slider
        accessibilityLabel="Growth stage"
        value={stage}
        onChange={setStage}
        max={STAGES.length - 1}
        ticks={[...STAGES.keys()]}
        describe={describe}
        renderLabel={(index) => <AppText>{describe(index)}</AppText>}
      />
    );
  },
};
