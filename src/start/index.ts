import { registerRootComponent } from 'expo';
import { initializeBackgroundLocationTask } from '@/core/tracking';
import { errorReporting } from '@/platform/errorReporting';
import { finishSignInWindow } from '@/platform/identity';
import { push } from '@/platform/push';
import { App } from './App';
import { launch } from './launch';

launch(() => {
  if (finishSignInWindow()) return;
  errorReporting.start();
  push.registerBackgroundHandler();
  initializeBackgroundLocationTask();
  registerRootComponent(App);
});
