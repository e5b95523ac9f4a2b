import { View } from 'react-native';
import { GraphqlProvider } from '@/core/graphql/GraphqlProvider';
import { OnboardingScreen } from './OnboardingScreen';

export default {
  welcome: () => (
    <GraphqlProvider>
      <View style={{ position: 'absolute', inset: 0 }}>
        <OnboardingScreen />
      </View>
    </GraphqlProvider>
  ),
};
