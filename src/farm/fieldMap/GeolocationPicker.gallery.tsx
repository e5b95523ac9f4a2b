import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { NavigationContainer } from '@react-navigation/native';
import { useEffect, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { LocationContext, type LocationContextValue } from '@/core/currentFarm';
import { noop } from '@/lib/values';
import { GET_FIELDS } from '../fields/documents';
import { makeFields } from '../fields/testing/makeFields';
import { GeolocationPickerModal } from './GeolocationPickerModal';
import { getLabelCenter } from './labels';
import { LocationPoint } from './LocationPoint';

const fields = makeFields(15);
const { latitude, longitude } = getLabelCenter(fields[6]);
const point = { x: longitude, y: latitude };

const client = new ApolloClient({ cache: new InMemoryCache(), link: ApolloLink.empty() });
const content = fields.map((field) => ({
  ...field,
  __typename: 'Field' as const,
  geometry: field.geometry.map((ring) => ring.map((corner) => ({ ...corner, __typename: 'Coordinate' }))),
  varieties: field.varieties.map((variety) => ({
    ...variety,
    __typename: 'FieldVariety' as const,
    varietyCategory: { ...variety.varietyCategory, __typename: 'VarietyCategory' as const },
  })),
}));
const data = { getFields: { __typename: 'FieldPage' as const, content } };
client.writeQuery({ query: GET_FIELDS, variables: { locationId: '1' }, data });
const farm = { userLocation: { id: '1', relation: 'FARMER' } } as unknown as LocationContextValue;

const Farm = ({ children }: { children: ReactNode }) => (
  <ApolloProvider client={client}>
    <LocationContext value={farm}>
      <NavigationContainer>{children}</NavigationContainer>
    </LocationContext>
  </ApolloProvider>
);
function Picker({ from }: { from?: typeof point }) {
  const [visible, setVisible] = useState(false);
  useEffect(() => setVisible(true), []);
  return (
    <Farm>
      <GeolocationPickerModal visible={visible} point={from} onChange={noop} onRequestClose={() => setVisible(false)} />
    </Farm>
  );
}

export default {
  tile: () => (
    <Farm>
      <View style={{ width: 200, padding: 16 }}>
        <LocationPoint point={point} fields={fields} removable />
      </View>
    </Farm>
  ),
  'with a point': () => <Picker from={point} />,
  'without a point': () => <Picker />,
};
