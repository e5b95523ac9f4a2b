import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, waitFor } from '@testing-library/react';
import { AppState } from 'react-native';
import { expect, test, vi } from 'vitest';
import { openFarm } from '@/core/testing/openFarm';
import { useJobStore } from '@/farm/jobDraft/store';
import { useKeptJob } from './useKeptJob';

test('a saved job that is corrected over the wizard is not kept as the one being planned', async () => {
  const receivers: ((state: string) => void)[] = [];
  vi.spyOn(AppState, 'addEventListener').mockImplementation(((_: string, receive: (state: string) => void) => {
    receivers.push(receive);
    return { remove: () => undefined };
  }) as never);
  const leaveApp = () => act(() => receivers.forEach((receive) => receive('background')));
  const getKept = () => JSON.parse(sessionStorage.getItem('plannedJob')!).draft.comment;
  const Stack = createNativeStackNavigator();
  const Step = () => {
    useKeptJob(true);
    return 'Step';
  };
  const { Providers } = openFarm();
  const { findByText } = render(
    <Providers>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="ConfigureMembers" component={Step} />
        </Stack.Navigator>
      </NavigationContainer>
    </Providers>,
  );
  await findByText('Step');
  useJobStore.getState().setComment('Planned');
  leaveApp();
  await waitFor(() => expect(getKept()).toBe('Planned'));
  useJobStore.setState({ isNewJob: false, comment: 'Saved' });
  leaveApp();
  expect(getKept()).toBe('Planned');
});
