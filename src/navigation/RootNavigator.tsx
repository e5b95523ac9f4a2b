import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { EmailVerificationScreen } from '@/screens/EmailVerification/EmailVerificationScreen';
import { goBackToOpenRoute } from './goBackToOpenRoute';
import { NotBuiltScreen } from './NotBuiltScreen';
import type { RouteName, Routes, ScreenProps } from './routes';

const Stack = createNativeStackNavigator<Routes>();

const screens: { [Name in RouteName]?: ComponentType<ScreenProps<Name>> } = {
  EmailVerification: EmailVerificationScreen,
};

export function RootNavigator({ initialRouteName }: { initialRouteName: RouteName }) {
  return (
    <NavigationContainer navigationInChildEnabled>
      <Stack.Navigator
        initialRouteName={initialRouteName}
        screenOptions={{ headerShown: false }}
        UNSTABLE_router={goBackToOpenRoute}
      >
        {(['Main', 'EmailVerification', 'OnboardingNameInput', 'EnterpriseHubInvitation'] as const).map((name) => (
          <Stack.Screen key={name} name={name} component={(screens[name] ?? NotBuiltScreen) as ComponentType} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  );
}
