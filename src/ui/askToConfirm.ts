import { t, type TextKey } from '@/i18n';
import { showAlert } from '@/platform/alert';

/** The prompts of the dictionary that leave a choice. */
export type PromptName = TextKey extends infer Key
  ? Key extends `prompts.${infer Name}.cancel`
    ? Name
    : never
  : never;

/** Asks before something that cannot be undone, in the words that the dictionary has for it. */
export const askToConfirm = (name: PromptName, onConfirm: () => void, onCancel?: () => void) =>
  showAlert(t(`prompts.${name}.title` as TextKey), t(`prompts.${name}.message` as TextKey), [
    { text: t(`prompts.${name}.cancel`), style: 'cancel', onPress: onCancel },
    { text: t(`prompts.${name}.ok` as TextKey), style: 'destructive', onPress: onConfirm },
  ]);

/** The same for a caller that waits for the choice. */
export const isConfirmed = (name: PromptName): Promise<boolean> =>
  new Promise((resolve) =>
    askToConfirm(
      name,
      () => resolve(true),
      () => resolve(false),
    ),
  );

/** The same for what has no more than a question in the dictionary, such as "prompts.deleteNamed.title" */
export const askToDelete = (question: string, onConfirm: () => void) =>
  showAlert(question, undefined, [
    { text: t('labels.cancel'), style: 'cancel' },
    { text: t('labels.delete'), style: 'destructive', onPress: onConfirm },
  ]);
