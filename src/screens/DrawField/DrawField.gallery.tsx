import { ApolloClient, ApolloLink } from '@apollo/client';
import { LocalState } from '@apollo/client/local-state';
import { ApolloProvider } from '@apollo/client/react';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { of } from 'rxjs';
import { LocationContext, type LocationContextValue } from '@/core/currentFarm';
import { cache } from '@/core/graphql/cache';
import { ProfileContext, type Profile } from '@/core/profile/ProfileProvider';
import { makeField } from '@/farm/fields/testing/makeField';
import { DrawFieldScreen } from './DrawFieldScreen';
import type { DrawFieldParams } from './params';

const polygon = makeField();
const middle = { x: 10.001, y: 60.0005 };
const circle = makeField({ id: 'circle', geometryHint: { circleCenter: middle, circleRadius: 50 } });
const around = { latitude: middle.y, longitude: middle.x, latitudeDelta: 0.004, longitudeDelta: 0.004 };
const makeFarm = (isImperialUnitSystem: boolean) =>
  ({
    userLocation: { id: '1', areaUnit: isImperialUnitSystem ? 'ACRES' : 'HECTARE', isImperialUnitSystem },
  }) as LocationContextValue;

const answer = { getFields: { __typename: 'FieldPage', content: [{ __typename: 'Field', ...polygon }] } };
const client = new ApolloClient({
  cache,
  link: new ApolloLink(() => of({ data: answer })),
  localState: new LocalState(),
});
const Stack = createNativeStackNavigator();

const show =
  (params?: DrawFieldParams, isImperial = false) =>
  () => (
    <ApolloProvider client={client}>
      <ProfileContext value={{ id: '1' } as Profile}>
        <LocationContext value={makeFarm(isImperial)}>
          <NavigationContainer>
            <Stack.Navigator screenOptions={{ headerShown: false }}>
              <Stack.Screen name="Draw" component={DrawFieldScreen as never} initialParams={params} />
            </Stack.Navigator>
          </NavigationContainer>
        </LocationContext>
      </ProfileContext>
    </ApolloProvider>
  );

const save = () => new Promise((resolve) => setTimeout(resolve, 1000));

export default {
  newField: show({ mapRegion: around }),
  editPolygon: show({ field: polygon, onGeometrySave: save }),
  editCircle: show({ field: circle, onGeometrySave: save }),
  editCircleInFeet: show({ field: circle, onGeometrySave: save }, true),
  pickFields: show({ selectedFieldsIds: [polygon.id], field: polygon, onFieldsSave: save }),
};
