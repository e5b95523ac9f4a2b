import type { ShareFile, ShareText } from '.';

const hasShareSheet = (data: ShareData) => !!navigator.share && !!navigator.canShare?.(data);

const share = (data: ShareData): Promise<void> =>
  navigator.share(data).catch((error: Error) => {
    if (error.name !== 'AbortError') throw error;
  });

function download(file: File): void {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(file);
  link.download = file.name;
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000); // the browser is still reading it
}

export const shareFile: ShareFile = async ({ name, type, base64 }) => {
  const bytes = Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));
  const file = new File([bytes], name, { type });
  const data = { files: [file] };
  return hasShareSheet(data) ? share(data) : download(file);
};

export const shareText: ShareText = async (title, text) =>
  hasShareSheet({ title, text })
    ? share({ title, text })
    : download(new File([text], `${title}.txt`, { type: 'text/plain' }));
