import type { OpenPicker, PickedPhoto } from '.';

/** What the browser can't draw has no size. */
const read = (file: File): Promise<PickedPhoto> =>
  new Promise((resolve) => {
    const uri = URL.createObjectURL(file);
    const image = new Image();
    image.onload = image.onerror = () =>
      resolve({ uri, name: file.name, type: file.type, width: image.naturalWidth, height: image.naturalHeight });
    image.src = uri;
  });

/** `expo-image-picker` gives up all that was chosen for one file of a type that the browser doesn't know, as HEIC often is. */
export const openPicker: OpenPicker = (source, multiple) =>
  new Promise((resolve) => {
    const input = document.createElement('input');
    Object.assign(input, { type: 'file', accept: 'image/*', multiple, hidden: true });
    if (source === 'camera') input.capture = 'environment';
    input.onchange = input.oncancel = () => {
      input.remove();
      resolve(Promise.all([...(input.files ?? [])].map(read)));
    };
    document.body.append(input); // some browsers forget one that stands nowhere
    input.click();
  });
