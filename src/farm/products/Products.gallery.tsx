import { useState } from 'react';
import { View } from 'react-native';
import { ProductImages, SourceImage } from './ProductImages';
import { TreatmentRow } from './TreatmentRow';

const company = { id: '7', name: 'Lowland Potato Circle' };
const apple = { localizedName: 'Apple', eppoCode: 'MABSD' } as any;
const treatment = {
  varietyCategory: apple,
  amount: 0.25,
  unit: 'LITER_PER_HECTARE_AND_METER_CROWN_HEIGHT' as const,
  treatmentCauses: [{ name: 'Aphids' }, { name: 'Thrips' }],
};

function Choice(props: Partial<Parameters<typeof TreatmentRow>[0]>) {
  const [isSelected, setSelected] = useState(false);
  const toggle = () => setSelected(!isSelected);
  return <TreatmentRow name="Lusotan SC" treatment={treatment} isSelected={isSelected} onPress={toggle} {...props} />;
}

export default {
  sources: () => (
    <View style={{ gap: 16 }}>
      <ProductImages productCountry="DE" />
      <ProductImages companyId={company.id} companyName={company.name} />
      <SourceImage size={48} company={company} />
    </View>
  ),
  treatments: () => (
    <View>
      <Choice productCountry="DE" />
      <Choice name="A product whose name has no end on a phone that is held upright" isSelected />
    </View>
  ),
};
