import { wait } from '@/lib/values';
import { useAppNavigation } from './navigation';

/** How long a phone takes to put a card away, before another screen may slide in */
const CLOSING_MS = 100;

/** For a card over a screen. It goes first: else it would lie over what opens, and one would come back to old figures. */
export function useLeaveCard() {
  const navigation = useAppNavigation();
  return async (goOn: () => void): Promise<void> => {
    navigation.goBack();
    await wait(CLOSING_MS);
    goOn();
  };
}
