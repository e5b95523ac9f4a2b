import '@/platform/storage/refusedStorage';
import { registerRootComponent } from 'expo';
import { forgetRemovedApp, restoreSession } from '@/core/auth';
import { initializeBackgroundLocationTask } from '@/core/tracking';
import { errorReporting } from '@/platform/errorReporting';
import { finishSignInWindow } from '@/platform/identity';
import { push } from '@/platform/push';
import { App } from './App';
import { launch } from './launch';

launch(() => {
  if (finishSignInWindow()) return;
  errorReporting.start();
  void forgetRemovedApp().then(restoreSession); // goes on while the first screen is made ready
  push.registerBackgroundHandler();
  initializeBackgroundLocationTask();
  registerRootComponent(App);
});
