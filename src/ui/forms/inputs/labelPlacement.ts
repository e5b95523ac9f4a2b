const CONTAINER_MIN_HEIGHT = 52;
const CONTAINER_DENSE_MIN_HEIGHT = 40;

/** A frame grows by as much as large texts of the device make its line grow. */
export const getFrameHeight = (dense: boolean, fontScale: number): number =>
  (dense ? CONTAINER_DENSE_MIN_HEIGHT : CONTAINER_MIN_HEIGHT) + 20 * Math.max(0, fontScale - 1);

/** A clear ring of 1 and the border of 1. */
export const CONTAINER_BORDER_WIDTH = 2;
export const CONTAINER_PADDING_HORIZONTAL = 18;

export const LABEL_PADDING_HORIZONTAL = 5;
export const LABEL_SCALE_FACTOR = 0.75;

/** What shrinking about the centre takes off one side, in the units of the shrunk box. */
const shrinkOffset = (length: number) => Math.round((length - length * LABEL_SCALE_FACTOR) / 2 / LABEL_SCALE_FACTOR);

/** Where the label stands: in the frame like typed text, or smaller on the frame's top edge. */
export function getLabelPlacement(label: { width: number; height: number }, floating: boolean, frameHeight: number) {
  if (floating) {
    return {
      scale: LABEL_SCALE_FACTOR,
      translateX: CONTAINER_PADDING_HORIZONTAL - shrinkOffset(label.width),
      translateY: -Math.ceil(label.height / 2 + shrinkOffset(label.height)),
    };
  }
  return {
    scale: 1,
    translateX: CONTAINER_PADDING_HORIZONTAL - LABEL_PADDING_HORIZONTAL,
    translateY: Math.round(frameHeight / 2 - label.height / 2),
  };
}
