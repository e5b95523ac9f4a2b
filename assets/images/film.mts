/**
 * Films how a field is drawn, for new users. Makes public/field-tutorial.mp4 and, of its first moment,
 * field-tutorial.jpg beside this file:
 *
 *   npm install --no-save mediabunny && npx tsx assets/images/film.mts
 */
import { writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { chromium } from '@playwright/test';

const [WIDTH, HEIGHT, SECONDS, FRAMES_PER_SECOND] = [540, 640, 8, 24];

/** Runs in the browser: draws the moment `time` (seconds) of the film. */
function draw(canvas: HTMLCanvasElement, time: number) {
  type Point = [number, number];
  const pen = canvas.getContext('2d')!;
  const [leaf, forest, mint, wheat, soil, main] = ['#4CA07B', '#066C4B', '#BFE8D2', '#F6CF7C', '#D79A6B', '#ca5028'];
  const between = ([ax, ay]: Point, [bx, by]: Point, part: number): Point => [
    ax + (bx - ax) * part,
    ay + (by - ay) * part,
  ];
  const ease = (part: number) => {
    const t = Math.min(1, Math.max(0, part));
    return t * t * (3 - 2 * t);
  };
  const trace = (points: Point[]) => {
    pen.beginPath();
    for (const point of points) pen.lineTo(...point);
  };

  // The land: plots between the corners of a grid, tilled or planted
  const corners: Point[][] = [
    [
      [-60, -70],
      [170, -40],
      [395, -60],
      [610, -30],
    ],
    [
      [-50, 170],
      [135, 150],
      [420, 185],
      [600, 160],
    ],
    [
      [-60, 470],
      [160, 490],
      [400, 455],
      [620, 480],
    ],
    [
      [-50, 700],
      [140, 710],
      [420, 690],
      [600, 700],
    ],
  ];
  const looks = [
    [leaf, '#3B8B67', 0],
    [wheat, '#EBB95A', 1],
    ['#8FD3AE', '#66BD91', 0],
    [soil, '#C58453', 1],
    ['#5DB58A', forest, 2],
    [wheat, '#EBB95A', 0],
    ['#8FD3AE', '#66BD91', 1],
    [leaf, '#3B8B67', 0],
    [soil, '#C58453', 1],
  ] as const;
  pen.fillStyle = mint;
  pen.fillRect(0, 0, canvas.width, canvas.height);
  pen.lineCap = pen.lineJoin = 'round';
  looks.forEach(([color, rowColor, kind], index) => {
    const [row, column] = [Math.floor(index / 3), index % 3];
    const inset = 9;
    const [[ax, ay], [bx, by], [cx, cy], [dx, dy]] = [
      corners[row]![column]!,
      corners[row]![column + 1]!,
      corners[row + 1]![column + 1]!,
      corners[row + 1]![column]!,
    ];
    const plot: Point[] = [
      [ax + inset, ay + inset],
      [bx - inset, by + inset],
      [cx - inset, cy - inset],
      [dx + inset, dy - inset],
    ];
    const [a, b, c, d] = (kind === 1 ? [plot[1], plot[2], plot[3], plot[0]] : plot) as [Point, Point, Point, Point];
    trace(plot);
    pen.closePath();
    pen.fillStyle = pen.strokeStyle = color;
    pen.lineWidth = 10;
    pen.fill();
    pen.stroke();
    pen.strokeStyle = rowColor;
    pen.lineWidth = kind === 2 ? 14 : 5;
    pen.setLineDash(kind === 2 ? [0.1, 21] : []);
    for (let line = 0.5; line < 11; line++) {
      trace([between(a, b, line / 11), between(d, c, line / 11)]);
      pen.stroke();
    }
    pen.setLineDash([]);
  });

  // A finger goes from corner to corner, and presses the first one again at the end.
  const field: Point[] = [
    [150, 164],
    [404, 194],
    [384, 442],
    [174, 474],
  ];
  const stops: Point[] = [[470, 600], ...field, field[0]!, [470, 700]];
  const step = 1.05;
  const at = Math.min(stops.length - 2, Math.floor(time / step));
  const finger = between(stops[at]!, stops[at + 1]!, ease((time - at * step) / (step * 0.7)));
  const sincePress = time - (at + 0.75) * step;
  const pressed = Math.min(field.length + 1, at + (sincePress >= 0 ? 1 : 0)); // corners that are there
  const isClosed = pressed > field.length;
  const drawn = field.slice(0, pressed);

  trace(isClosed ? drawn : [...drawn, ...(drawn.length > 0 ? [finger] : [])]);
  if (isClosed) pen.closePath();
  pen.fillStyle = 'rgba(202, 80, 40, 0.35)';
  if (drawn.length > 1) pen.fill();
  pen.strokeStyle = '#fff';
  pen.lineWidth = 8;
  pen.stroke();
  for (const [x, y] of drawn) {
    pen.beginPath();
    pen.arc(x, y, 12, 0, 7);
    pen.fillStyle = main;
    pen.lineWidth = 6;
    pen.fill();
    pen.stroke();
  }

  if (isClosed) {
    const size = ease((time - 4.8 * step) / 0.4) * 52;
    pen.beginPath();
    pen.arc(278, 318, size, 0, 7);
    pen.fillStyle = main;
    pen.fill();
    pen.stroke();
    trace([
      [278 - size * 0.42, 318 + size * 0.04],
      [278 - size * 0.1, 318 + size * 0.34],
      [278 + size * 0.44, 318 - size * 0.3],
    ]);
    pen.lineWidth = size * 0.2;
    pen.stroke();
  }

  // The finger's tip, with a ring that spreads from each press
  const [x, y] = finger;
  if (sincePress >= 0 && at <= field.length) {
    pen.beginPath();
    pen.arc(x, y, 24 + sincePress * 90, 0, 7);
    pen.strokeStyle = `rgba(255, 255, 255, ${Math.max(0, 0.8 - sincePress * 3)})`;
    pen.lineWidth = 5;
    pen.stroke();
  }
  pen.beginPath();
  pen.arc(x, y, sincePress >= 0 && sincePress < 0.15 ? 20 : 25, 0, 7);
  pen.fillStyle = 'rgba(29, 47, 86, 0.45)';
  pen.strokeStyle = 'rgba(255, 255, 255, 0.9)';
  pen.lineWidth = 4;
  pen.fill();
  pen.stroke();
}

async function film() {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' });
  const page = await browser.newPage();
  await page.route('**', (route) => route.fulfill({ contentType: 'text/html', body: '<canvas></canvas>' }));
  await page.goto('http://localhost/'); // browsers encode films for safe addresses only
  await page.addScriptTag({ path: 'node_modules/mediabunny/dist/bundles/mediabunny.min.cjs' });
  await page.addScriptTag({ content: `var __name = (it) => it; ${draw}` });
  const [poster, video] = await page.evaluate(
    async ([width, height, seconds, rate]) => {
      const { draw: paint, Mediabunny } = globalThis as any;
      const canvas = document.querySelector('canvas')!;
      Object.assign(canvas, { width, height });
      paint(canvas, 0);
      const first = canvas.toDataURL('image/jpeg', 0.8);
      const target = new Mediabunny.BufferTarget();
      const output = new Mediabunny.Output({ target, format: new Mediabunny.Mp4OutputFormat() });
      const source = new Mediabunny.CanvasSource(canvas, { codec: 'avc', bitrate: 600_000 });
      output.addVideoTrack(source, { frameRate: rate });
      await output.start();
      for (let frame = 0; frame < seconds * rate; frame++) {
        paint(canvas, frame / rate);
        await source.add(frame / rate, 1 / rate);
      }
      await output.finalize();
      const bytes = Array.from(new Uint8Array(target.buffer), (byte) => String.fromCharCode(byte));
      return [first.slice(first.indexOf(',') + 1), btoa(bytes.join(''))];
    },
    [WIDTH, HEIGHT, SECONDS, FRAMES_PER_SECOND] as const,
  );
  const save = (path: string, base64: string) =>
    writeFileSync(fileURLToPath(new URL(path, import.meta.url)), base64, 'base64');
  save('field-tutorial.jpg', poster);
  save('../../public/field-tutorial.mp4', video);
  await browser.close();
}
void film();
