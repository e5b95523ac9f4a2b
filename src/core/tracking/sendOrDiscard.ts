import { t } from '@/i18n';
import { wait } from '@/lib/values';
import { showAlert } from '@/platform/alert';
import type { TrackRecorder } from './TrackRecorder';

/** When nothing at all gets through, the driver decides whether he goes on waiting. */
const LONGEST_SILENCE_MS = 15_000;

type Choice = 'send' | 'discard' | undefined;
const askWhatToDo = () =>
  new Promise<Choice>((resolve) => {
    const choose = (choice: Choice) => () => resolve(choice);
    showAlert(
      t('prompts.gpsDataSync.title'),
      t('prompts.gpsDataSync.message'),
      [
        { text: t('labels.cancel'), style: 'cancel', onPress: choose(undefined) },
        { text: t('prompts.gpsDataSync.cancel'), style: 'destructive', onPress: choose('discard') },
        { text: t('prompts.gpsDataSync.ok'), onPress: choose('send') },
      ],
      choose(undefined),
    );
  });

async function send(recorder: TrackRecorder): Promise<boolean> {
  const sending = recorder.flushCoords();
  for (;;) {
    const { sentPortions } = recorder;
    const isSent = await Promise.race([sending, wait(LONGEST_SILENCE_MS)]);
    if (isSent !== undefined) return isSent;
    if (recorder.sentPortions === sentPortions) return false;
  }
}

/**
 * Sends the points that the server lacks, before something that they would be in the way of. Where that fails the driver
 * chooses. False when they stay on the device: then nothing else follows, and he has been told.
 */
export async function sendOrDiscardPoints(recorder: TrackRecorder): Promise<boolean> {
  if (await send(recorder)) return true;
  const choice = await askWhatToDo();
  if (!choice) return false;
  if (choice === 'send' && (await send(recorder))) return true;
  const isGone =
    choice === 'discard' &&
    (await recorder.reset().then(
      () => true,
      () => false,
    ));
  const message = choice === 'send' ? 'errors.logRun.message' : 'errors.generic.message';
  if (!isGone) showAlert(t('errors.generic.title'), t(message));
  return isGone;
}
