import { useEffect, useState } from 'react';
import { useIntl } from '@/i18n';
import { type PrePrompt, PrePromptModal } from './PrePromptModal';

const BACKGROUND = 'prePrompts.location.backgroundLocationIsNeeded';

export default {
  background: function Background() {
    const { t } = useIntl();
    const [prompt, setPrompt] = useState<PrePrompt | null>(null);
    useEffect(() => {
      const close = () => setPrompt(null);
      const permission = t(`${BACKGROUND}.androidPermission`);
      const opened: PrePrompt = {
        title: t(`${BACKGROUND}.title`),
        message: t(`${BACKGROUND}.message`, { permission }),
        cancelLabel: t(`${BACKGROUND}.cancelLabel`),
        acceptLabel: t(`${BACKGROUND}.acceptLabel`),
        withDoNotAskAgain: true,
        onAccept: close,
        onClose: close,
      };
      setTimeout(() => setPrompt(opened));
    }, [t]);
    return prompt && <PrePromptModal prompt={prompt} />;
  },
};
