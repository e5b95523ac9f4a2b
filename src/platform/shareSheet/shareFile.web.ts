import type { ShareFile } from '.';

const hasShareSheet = (data: ShareData) => !!navigator.share && !!navigator.canShare?.(data);

export const shareFile: ShareFile = async ({ name, type, base64 }) => {
  const bytes = Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));
  const file = new File([bytes], name, { type });
  const data = { files: [file] };
  if (hasShareSheet(data))
    return navigator.share(data).catch((error: Error) => {
      if (error.name !== 'AbortError') throw error;
    });
  const link = document.createElement('a');
  link.href = URL.createObjectURL(file);
  link.download = name;
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000); // the browser is still reading it
};
