import { makeNoise, type Random } from './random';

/** Grey clouds that repeat without a seam: laid over a colour they make it ground */
export function drawClouds(random: Random): OffscreenCanvas {
  const size = 512;
  const layers = [4, 8, 16, 32, 64, 128, 256].map((period) => ({ period, noise: makeNoise(random, period) }));
  const canvas = new OffscreenCanvas(size, size);
  const pen = canvas.getContext('2d')!;
  const picture = pen.createImageData(size, size);
  const weights = layers.map(({ period }) => period ** -0.35);
  const sum = weights.reduce((total, weight) => total + weight);
  for (let index = 0; index < size * size; index++) {
    const [x, y] = [index % size, Math.floor(index / size)];
    const height = layers.reduce(
      (total, { period, noise }, layer) => total + weights[layer] * noise((x * period) / size, (y * period) / size),
      0,
    );
    const grey = 128 + 460 * (height / sum - 0.5);
    picture.data.set([grey, grey, grey, 255], 4 * index);
  }
  pen.putImageData(picture, 0, 0);
  return canvas;
}

/** A tree from above, lit from the north-west */
export function drawCrown({ lit, dark }: { lit: string; dark: string }, random: Random): OffscreenCanvas {
  const size = 32;
  const canvas = new OffscreenCanvas(size, size);
  const pen = canvas.getContext('2d')!;
  const light = pen.createRadialGradient(size * 0.36, size * 0.34, 1, size * 0.5, size * 0.5, size * 0.52);
  light.addColorStop(0, lit);
  light.addColorStop(1, dark);
  pen.fillStyle = light;
  for (let branch = 0; branch < 9; branch++) {
    const [turn, reach] = [(branch / 9) * 2 * Math.PI, size * (0.14 + 0.12 * random())];
    pen.beginPath();
    pen.arc(size / 2 + reach * Math.cos(turn), size / 2 + reach * Math.sin(turn), size * 0.23, 0, 2 * Math.PI);
    pen.fill();
  }
  return canvas;
}
