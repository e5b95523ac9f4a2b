import type { Place } from '../../seed/land';
import { CROPS, TREES, type CropLook } from './looks';
import { makeNoise, makeRandom } from './random';
import type { Thing, TreeKind } from './scene';
import { getBox, getDirection, toCanvas, toCurve, toPath, toRoundPath } from './shapes';
import { drawClouds, drawCrown } from './textures';

type Pen = OffscreenCanvasRenderingContext2D;
type Of<Kind extends Thing['kind']> = Extract<Thing, { kind: Kind }>;

/** The evening sun stands in the north-west: a shadow falls this far beside a thing for each metre of its height. */
const SHADOW: Place = [0.55, -0.6];
const SHADE = 'rgba(12, 18, 14, 0.5)';
/** How high a house is, in metres */
const STOREYS = 6;

/** Draws each kind of thing on a canvas whose unit is a metre. */
export function makeBrushes(pen: Pen, seed: number) {
  const random = makeRandom(seed);
  const patches = makeNoise(random);
  const clouds = drawClouds(random);
  const crowns = Object.fromEntries(
    Object.entries(TREES).map(([kind, look]) => [kind, Array.from({ length: 6 }, () => drawCrown(look, random))]),
  ) as Record<TreeKind, OffscreenCanvas[]>;
  const between = (least: number, most: number) => least + (most - least) * random();
  const pick = <Item>(items: readonly Item[]): Item => items[Math.floor(random() * items.length)];

  /** No ground has one colour: `strength` from 0 to 1, `grain` is metres a pixel of the clouds. */
  function weather(path: Path2D, strength: number, grain: number): void {
    const pattern = pen.createPattern(clouds, 'repeat')!;
    pattern.setTransform(new DOMMatrix().rotate(between(0, 360)).scale(grain));
    pen.save();
    pen.globalCompositeOperation = 'soft-light';
    pen.globalAlpha = strength;
    pen.fillStyle = pattern;
    pen.fill(path, 'evenodd');
    pen.restore();
  }

  function fillGround(path: Path2D, color: string, strength = 0.6): void {
    pen.fillStyle = color;
    pen.fill(path, 'evenodd');
    weather(path, strength, 1.1);
    weather(path, strength * 0.6, 0.35);
  }

  function stroke(path: Path2D, color: string, width: number): void {
    pen.strokeStyle = color;
    pen.lineWidth = width;
    pen.stroke(path);
  }

  /** Parallel lines over the whole of a ring, to be clipped to it */
  function drawRows(ring: Place[], gap: number, draw: (row: Path2D) => void, offset = 0): void {
    const { west, east, south, north } = getBox(ring);
    const reach = Math.hypot(east - west, north - south) / 2;
    pen.save();
    pen.translate((west + east) / 2, -(south + north) / 2);
    pen.rotate(getDirection(ring));
    for (let y = -reach + offset; y < reach; y += gap) {
      const row = new Path2D();
      row.moveTo(-reach - between(0, gap), y);
      row.lineTo(reach, y);
      draw(row);
    }
    pen.restore();
  }

  function drawPlants(ring: Place[], { row: color, gap, width, trees }: CropLook): void {
    pen.save();
    if (trees) {
      // A dot for each tree
      pen.lineCap = 'round';
      pen.setLineDash([0.01, trees]);
    }
    drawRows(ring, gap, (row) => {
      if (trees) drawShadow(row, width);
      else pen.globalAlpha = between(0.55, 1);
      stroke(row, color, width);
    });
    pen.restore();
  }

  function drawShadow(row: Path2D, width: number): void {
    pen.save();
    pen.translate(0.9, 0.9);
    stroke(row, SHADE, width);
    pen.restore();
  }

  /** Where the machines turn, the rows follow the edge. */
  function drawHeadland(path: Path2D, { ground, row, width }: CropLook): void {
    for (const [reach, color] of [
      [9, ground],
      [6.5, row],
      [6.5 - width, ground],
      [3, row],
      [3 - width, ground],
    ] as const)
      stroke(path, color, 2 * reach);
  }

  function drawParcel({ rings, crop }: Of<'parcel'>): void {
    const look = CROPS[crop];
    const path = toPath(...rings);
    pen.save();
    pen.clip(path, 'evenodd');
    pen.fillStyle = look.ground;
    pen.fill(path, 'evenodd');
    drawPlants(rings[0], look);
    if (look.tracks) {
      drawHeadland(path, look);
      for (const wheel of [0, 1.9])
        drawRows(rings[0], look.tracks, (row) => stroke(row, 'rgba(60, 52, 34, 0.45)', 0.7), 5 + wheel);
    }
    weather(path, 0.6, 0.9);
    weather(path, 0.35, 0.3);
    pen.restore();
  }

  function drawTree([east, north]: Place, kind: TreeKind, size = 1): void {
    const radius = size * between(...TREES[kind].radius);
    const [x, y] = toCanvas([east, north]);
    pen.fillStyle = SHADE;
    pen.beginPath();
    pen.arc(x + SHADOW[0] * radius * 1.3, y - SHADOW[1] * radius * 1.3, radius * 0.92, 0, 2 * Math.PI);
    pen.fill();
    pen.drawImage(pick(crowns[kind]), x - radius, y - radius, 2 * radius, 2 * radius);
  }

  /** From the south-east on, so that each shadow falls on the trees behind it */
  function drawWood({ ring, trees = ['spruce', 'spruce', 'pine', 'birch'], gap = 5.4 }: Of<'wood'>): void {
    const path = toRoundPath(ring);
    fillGround(path, '#2b3a26');
    const { west, east, south, north } = getBox(ring);
    for (let row = south; row < north; row += gap)
      for (let column = east; column > west; column -= gap) {
        const place: Place = [column + between(-0.45, 0.45) * gap, row + between(-0.45, 0.45) * gap];
        if (!isInside(path, place)) continue;
        const stand = patches(place[0] / 90, place[1] / 90) + between(-0.18, 0.18);
        const kind = trees[Math.max(0, Math.min(trees.length - 1, Math.floor(stand * trees.length)))];
        const isGlade = patches(place[0] / 60 + 99, place[1] / 60) < 0.13;
        if (!isGlade) drawTree(place, kind, 0.8 + 0.5 * patches(place[0] / 30, place[1] / 30));
        else if (random() < 0.25) drawTree(place, 'bush');
      }
  }

  function isInside(path: Path2D, place: Place): boolean {
    // The pen asks in its own pixels.
    const { x, y } = pen.getTransform().transformPoint(new DOMPoint(...toCanvas(place)));
    return pen.isPointInPath(path, x, y);
  }

  function drawTrees({ line, trees = ['birch', 'willow', 'bush'], gap, spread = 0 }: Of<'trees'>): void {
    for (let index = 1; index < line.length; index++) {
      const [[x1, y1], [x2, y2]] = [line[index - 1], line[index]];
      const length = Math.hypot(x2 - x1, y2 - y1);
      for (let at = random() * gap; at < length; at += gap * between(0.6, 1.5)) {
        const share = at / length;
        const place: Place = [
          x1 + share * (x2 - x1) + between(-spread, spread),
          y1 + share * (y2 - y1) + between(-spread, spread),
        ];
        drawTree(place, pick(trees));
      }
    }
  }

  function drawWater({ ring, shore = 26 }: Of<'water'>): void {
    const path = toRoundPath(ring);
    stroke(path, 'rgba(150, 140, 104, 0.55)', 5);
    pen.save();
    pen.clip(path);
    pen.fillStyle = '#1c3944';
    pen.fill(path);
    for (let reach = shore; reach > 1; reach *= 0.72) stroke(path, 'rgba(92, 122, 106, 0.13)', 2 * reach);
    weather(path, 0.2, 2.2);
    pen.restore();
  }

  function drawStream({ line, width }: Of<'stream'>): void {
    const path = toCurve(line);
    stroke(path, 'rgba(64, 82, 44, 0.8)', width + 5);
    stroke(path, '#5d6650', width + 1);
    stroke(path, '#274650', width);
  }

  function drawRoad({ line, width, surface }: Of<'road'>): void {
    const path = toCurve(line);
    stroke(path, 'rgba(120, 116, 84, 0.55)', width + 2.4);
    stroke(path, surface === 'asphalt' ? '#76766f' : '#a0957c', width);
    if (surface === 'gravel') stroke(path, 'rgba(96, 104, 62, 0.55)', width * 0.28); // grass between the wheels
  }

  /** A gable roof, whose northern half has the sun */
  function drawBuilding({ at: [east, north], size: [length, width], turn = 0, roof }: Of<'building'>): void {
    const fill = (place: Place, color: string, top: number, bottom: number) => {
      pen.save();
      pen.translate(...toCanvas(place));
      pen.rotate(turn);
      pen.fillStyle = color;
      pen.fillRect(-length / 2, top, length, bottom - top);
      pen.restore();
    };
    const half = width / 2;
    fill([east + SHADOW[0] * STOREYS, north + SHADOW[1] * STOREYS], SHADE, -half, half);
    fill([east, north], roof, -half, half);
    fill([east, north], 'rgba(255, 250, 235, 0.2)', -half, 0);
    fill([east, north], 'rgba(0, 0, 0, 0.2)', 0, half);
  }

  const brushes: { [Kind in Thing['kind']]: (thing: Of<Kind>) => void } = {
    parcel: drawParcel,
    meadow: ({ ring, color = '#56663a' }) => fillGround(toPath(ring), color),
    glade: ({ ring }) => fillGround(toRoundPath(ring), '#5c6b3c'),
    wood: drawWood,
    trees: drawTrees,
    water: drawWater,
    stream: drawStream,
    road: drawRoad,
    building: drawBuilding,
  };
  return { fillGround, draw: (thing: Thing) => brushes[thing.kind](thing as never) };
}
