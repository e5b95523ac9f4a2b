import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { NavigationContainer } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { LocationContext, type LocationContextValue } from '@/core/currentFarm';
import { GET_FIELDS } from '../documents';
import { makeFields } from './makeFields';

const client = new ApolloClient({ cache: new InMemoryCache(), link: ApolloLink.empty() });
export const demoFields = makeFields(15);
const content = demoFields.map((field) => ({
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

/** What a map needs around it, for the gallery: no server stands behind it. */
export const DemoFarm = ({ children }: { children: ReactNode }) => (
  <ApolloProvider client={client}>
    <LocationContext value={farm}>
      <NavigationContainer>{children}</NavigationContainer>
    </LocationContext>
  </ApolloProvider>
);
