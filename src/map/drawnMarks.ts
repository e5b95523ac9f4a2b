import { BADGE_DRAWING, HAZARD_DRAWING, MONITORING_DRAWING, WARNING_DRAWING } from './drawings';

/** Pixels for each layout point, so that marks stay sharp on good screens */
export const MARK_SCALE = 3;

const draw = (drawing: string) => async (): Promise<ImageData> => {
  const image = new Image();
  image.src = `data:image/svg+xml,${encodeURIComponent(drawing)}`;
  await image.decode();
  const [width, height] = [image.width * MARK_SCALE, image.height * MARK_SCALE];
  const context = Object.assign(document.createElement('canvas'), { width, height }).getContext('2d')!;
  context.drawImage(image, 0, 0, width, height);
  return context.getImageData(0, 0, width, height);
};

/** What the map draws beside texts and outlines */
export const drawnMarks: Record<string, () => Promise<ImageData>> = {
  badge: draw(BADGE_DRAWING),
  hazard: draw(HAZARD_DRAWING),
  monitoring: draw(MONITORING_DRAWING),
  warning: draw(WARNING_DRAWING),
};
