/** Draws the pictures of this folder: npx tsx assets/images/draw.mts [name, to draw just one] */
import { fileURLToPath } from 'node:url';
import { chromium } from '@playwright/test';
import { EMBLEM } from '../../src/ui/brand/shapes';

const MAIN = '#ca5028';

interface Picture {
  file: string;
  width: number;
  height?: number;
  svg: string;
}

/** The emblem in the middle of a square, taking up a part of its width. */
const emblem = (file: string, width: number, part: number, ink: string, ground = 'none'): Picture => ({
  file,
  width,
  svg: `<rect width="100%" height="100%" fill="${ground}"/><path d="${EMBLEM}" fill="${ink}"
    transform="translate(${(width * (1 - part)) / 2} ${(width * (1 - part)) / 2}) scale(${(width * part) / 24})"/>`,
});

/** Rows that run from a point on the horizon down to the lower edge. */
const furrows = (x: number, y: number, color: string, weight: number, spread: number) =>
  Array.from({ length: 25 }, (_, index) => index - 12)
    .map(
      (side) =>
        `<path d="M${x + side * 14} ${y} Q${x + side * spread * 0.35} ${y + 260} ${x + side * spread} 1980" fill="none"
          stroke="${color}" stroke-width="${weight}" stroke-linecap="round" opacity="${1 - Math.abs(side) * 0.03}"/>`,
    )
    .join('');

/** A field at sunset. Light texts stand on it, so it stays dark and calm. */
const sunset = `
  <defs>
    <linearGradient id="sky" x2="0" y2="1">
      <stop offset="0" stop-color="#1d2f56"/><stop offset="0.45" stop-color="#5b5f8c"/>
      <stop offset="0.75" stop-color="#d9805a"/><stop offset="1" stop-color="#f6cf7c"/>
    </linearGradient>
    <linearGradient id="far" x2="0" y2="1"><stop offset="0" stop-color="#3f6a63"/><stop offset="1" stop-color="#1f4f47"/></linearGradient>
    <linearGradient id="near" x2="0" y2="1"><stop offset="0" stop-color="#2f7a58"/><stop offset="1" stop-color="#06382c"/></linearGradient>
    <radialGradient id="glow"><stop offset="0" stop-color="#ffe9b0" stop-opacity="0.95"/><stop offset="1" stop-color="#ffe9b0" stop-opacity="0"/></radialGradient>
    <clipPath id="field"><path d="M0 1150 Q420 1010 1080 1100 V1920 H0Z"/></clipPath>
  </defs>
  <rect width="1080" height="1120" fill="url(#sky)"/>
  <circle cx="700" cy="905" r="330" fill="url(#glow)"/><circle cx="700" cy="905" r="62" fill="#fff1c9"/>
  <path d="M0 960 Q180 850 400 930 T820 900 T1080 940 V1250 H0Z" fill="#6b6f93"/>
  <path d="M0 1030 Q260 930 560 1010 T1080 990 V1300 H0Z" fill="url(#far)"/>
  <path d="M0 1150 Q420 1010 1080 1100 V1920 H0Z" fill="url(#near)"/>
  <g clip-path="url(#field)">${furrows(620, 1050, '#0d4a38', 26, 190)}${furrows(626, 1050, '#57a37c', 5, 190)}</g>`;

/** Marks of the official product catalogues: the country's colours in a circle, simple enough for 24 points. */
const bands = (colors: string[], isUpright = false) =>
  colors
    .map((color, index) => {
      const [at, size] = [(index * 48) / colors.length, 48 / colors.length + 0.2];
      return isUpright
        ? `<rect x="${at}" width="${size}" height="48" fill="${color}"/>`
        : `<rect y="${at}" width="48" height="${size}" fill="${color}"/>`;
    })
    .join('');
const crosses = `<rect width="48" height="48" fill="#1f3a7a"/><path d="M0 0L48 48M48 0L0 48" stroke="#fff" stroke-width="9"/>
  <path d="M0 0L48 48M48 0L0 48" stroke="#d0342c" stroke-width="3.5"/><path d="M24 0V48M0 24H48" stroke="#fff" stroke-width="14"/>
  <path d="M24 0V48M0 24H48" stroke="#d0342c" stroke-width="8"/>`;
const stars = (places: [number, number, number][]) =>
  places.map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}" fill="#fff"/>`).join('');
const MAPLE_LEAF =
  'M24 11L26.6 16L30 14.4L29 21L32.8 18L33.6 20.4L37.6 19.8L36 23.8L38 25L31 30.4L31.8 33L24.8 32V37H23.2V32L16.2 33L17 30.4L10 25L12 23.8L10.4 19.8L14.4 20.4L15.2 18L19 21L18 14.4L21.4 16Z';
const flags: Record<string, string> = {
  germanyProduct: bands(['#222', '#d0342c', '#f2c230']),
  switzerlandProduct:
    '<rect width="48" height="48" fill="#d0342c"/><path d="M24 12V36M12 24H36" stroke="#fff" stroke-width="8"/>',
  austriaProduct: bands(['#d0342c', '#fff', '#d0342c']),
  spainProduct: bands(['#c8332b', '#f2c230', '#f2c230', '#c8332b']),
  italianProduct: bands(['#2e8b57', '#fff', '#d0342c'], true),
  canadaProduct: `${bands(['#d0342c', '#fff', '#fff', '#fff', '#d0342c'], true)}<path d="${MAPLE_LEAF}" fill="#d0342c"/>`,
  usProduct: `${bands(['#d0342c', '#fff', '#d0342c', '#fff', '#d0342c', '#fff', '#d0342c'])}<rect width="25" height="27.4" fill="#1f3a7a"/>
    ${stars([
      [8, 12, 1.7],
      [14, 8, 1.7],
      [20, 12, 1.7],
      [14, 16, 1.7],
      [8, 20, 1.7],
      [20, 20, 1.7],
      [14, 24, 1.7],
    ])}`,
  australianProduct: `<rect width="48" height="48" fill="#1f3a7a"/><g transform="scale(0.5)">${crosses}</g>
    ${stars([
      [13, 35, 3.4],
      [36, 10, 2],
      [36, 38, 2],
      [29.5, 22, 2],
      [42, 20, 2],
      [38.5, 27, 1.2],
    ])}`,
  logoUkProducts: crosses,
};
const badge = ([name, flag]: [string, string]): Picture => ({
  file: `${name}.png`,
  width: 144,
  svg: `<clipPath id="disc"><circle cx="24" cy="24" r="23.5"/></clipPath><g transform="scale(3)"><g clip-path="url(#disc)">${flag}</g>
    <circle cx="24" cy="24" r="23.25" fill="none" stroke="#000" stroke-opacity="0.15" stroke-width="1.5"/></g>`,
});

/** What notes are good for, without a word, so that one pair does for every language: 360 units wide and high */
const LEAF = 'M0 -58C42 -30 42 26 0 58C-42 26 -42 -30 0 -58Z';
const leaf = (place: string, color: string) =>
  `<g transform="${place}"><path d="${LEAF}" fill="${color}"/><path d="M0 -44V66M0 -20L18 -32M0 -20L-18 -32M0 6L22 -8M0 6L-22 -8M0 32L16 20M0 32L-16 20"
    fill="none" stroke="#066C4B" stroke-width="3" stroke-linecap="round"/></g>`;
const line = (x: number, y: number, width: number, color = '#dedde5') =>
  `<rect x="${x}" y="${y}" width="${width}" height="8" rx="4" fill="${color}"/>`;
const person = (x: number, y: number, color: string) =>
  `<circle cx="${x}" cy="${y}" r="15" fill="${color}"/><circle cx="${x}" cy="${y - 4}" r="5" fill="#fff"/><path d="M${x - 9} ${y + 9}a9 8 0 0 1 18 0Z" fill="#fff"/>`;
const photographed = `<rect width="360" height="360" fill="#BFE8D2"/>${leaf('translate(64 250) rotate(-40) scale(1.5)', '#4CA07B')}
  ${leaf('translate(306 120) rotate(35) scale(1.7)', '#4CA07B')}
  <rect x="98" y="34" width="164" height="292" rx="22" fill="#222"/><rect x="106" y="44" width="148" height="272" rx="14" fill="#fff"/>
  <rect x="116" y="58" width="128" height="120" rx="6" fill="#F6CF7C"/>${leaf('translate(180 118) rotate(20) scale(0.85)', '#4CA07B')}
  <g fill="#A86B3F"><circle cx="172" cy="104" r="5"/><circle cx="188" cy="122" r="7"/><circle cx="170" cy="132" r="4"/></g>
  <circle cx="188" cy="122" r="18" fill="none" stroke="${MAIN}" stroke-width="4"/>
  ${line(116, 194, 112)}${line(116, 210, 124)}${line(116, 226, 72)}
  <rect x="116" y="272" width="128" height="30" rx="6" fill="${MAIN}"/><path d="M172 287L178 293L190 281" fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round"/>`;
const answered = `<rect width="360" height="360" fill="#99ABD9"/>
  <path d="M-10 210L150 170L200 370H-10Z" fill="#4CA07B"/><path d="M150 170L370 120V370H200Z" fill="#F6CF7C"/><path d="M-10 120L130 84L150 170L-10 210Z" fill="#BFE8D2"/>
  <path d="M130 84L370 22V120L150 170Z" fill="#D79A6B"/><path d="M-10 120L370 22M-10 210L370 120M130 84L200 370" stroke="#fff" stroke-width="5"/>
  <path d="M104 282C76 246 66 232 66 212a38 38 0 0 1 76 0C142 232 132 246 104 282Z" fill="${MAIN}"/><circle cx="104" cy="212" r="14" fill="#fff"/>
  <path d="M128 64H300a14 14 0 0 1 14 14V118a14 14 0 0 1-14 14H160L138 152L140 132H128a14 14 0 0 1-14-14V78a14 14 0 0 1 14-14Z" fill="#fff"/>
  ${person(142, 98, '#066C4B')}${line(168, 84, 124)}${line(168, 104, 84)}
  <path d="M176 232H320a14 14 0 0 1 14 14V286a14 14 0 0 1-14 14H310L312 320L290 300H176a14 14 0 0 1-14-14V246a14 14 0 0 1 14-14Z" fill="#fff"/>
  ${person(190, 266, MAIN)}${line(216, 252, 96)}${line(216, 272, 60)}`;

/** The same for the harvest: what was picked is counted, and leaves with a label. */
const apple = (x: number, y: number) =>
  `<circle cx="${x}" cy="${y}" r="19" fill="#c8332b"/><circle cx="${x - 6}" cy="${y - 7}" r="5" fill="#f0a08c"/><path d="M${x} ${y - 15}q2 -7 7 -9" fill="none" stroke="#066C4B" stroke-width="3" stroke-linecap="round"/>`;
const crate = (x: number, y: number) => {
  const fruits = [0, 1, 2].flatMap((row) =>
    Array.from({ length: 6 - row }, (_, index) => apple(x + 26 + index * 30 + row * 15, y - row * 20)),
  );
  const boards = [0, 1, 2].map(
    (row) => `<rect x="${x}" y="${y + 4 + row * 28}" width="202" height="24" fill="#D79A6B"/>`,
  );
  return `${fruits.toReversed().join('')}${boards.join('')}<path d="M${x + 8} ${y - 6}v96M${x + 194} ${y - 6}v96" stroke="#A86B3F" stroke-width="16"/>`;
};
const counted = `<rect width="360" height="360" fill="#F6CF7C"/><path d="M0 268Q180 236 360 268V360H0Z" fill="#4CA07B"/>${crate(28, 232)}
  <rect x="204" y="40" width="128" height="226" rx="18" fill="#222"/><rect x="211" y="49" width="114" height="208" rx="11" fill="#fff"/>
  <path d="M224 122V98M244 122V82M264 122V90M284 122V70M304 122V62" stroke="${MAIN}" stroke-width="12" stroke-linecap="round"/>
  ${[146, 182, 218].map((y) => `<circle cx="230" cy="${y + 4}" r="8" fill="#c8332b"/>${line(246, y, 66)}`).join('')}`;
const dots =
  '1110100111 1010110101 1110010111 0001101000 1101011010 0110100111 1000110010 1110011101 1010100110 1110101011';
const labelled = `<rect width="360" height="360" fill="#BFE8D2"/><path d="M0 288Q180 262 360 288V360H0Z" fill="#4CA07B"/>${crate(79, 216)}
  <rect x="116" y="36" width="128" height="196" rx="8" fill="#fff"/>
  ${dots
    .split(' ')
    .map((row, y) =>
      [...row]
        .map((dot, x) =>
          dot === '1' ? `<rect x="${130 + x * 10}" y="${52 + y * 10}" width="10.3" height="10.3"/>` : '',
        )
        .join(''),
    )
    .join('')}
  ${line(130, 170, 100)}${line(130, 188, 72)}${line(130, 206, 86)}`;
const slide = (file: string, svg: string): Picture => ({ file, width: 720, svg: `<g transform="scale(2)">${svg}</g>` });

const pictures: Picture[] = [
  // Phones round the corners themselves, so the ground fills the square.
  emblem('icon.png', 1024, 0.58, '#fff', MAIN),
  // Only the middle two thirds are sure to be seen, whatever shape the phone cuts out.
  emblem('adaptive-icon.png', 1024, 0.42, MAIN),
  emblem('splash.png', 512, 0.8, MAIN),
  emblem('favicon.png', 48, 0.96, MAIN),
  { file: 'onboarding-background.jpg', width: 1080, height: 1920, svg: sunset },
  slide('notes-photo.png', photographed),
  slide('notes-answer.png', answered),
  slide('harvest-counted.png', counted),
  slide('harvest-labelled.png', labelled),
  ...Object.entries(flags).map(badge),
];

async function draw() {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' });
  const asked = process.argv[2];
  for (const { file, width, height = width, svg } of pictures.filter((picture) => !asked || picture.file === asked)) {
    const page = await browser.newPage({ viewport: { width, height } });
    await page.setContent(
      `<body style="margin:0"><svg width="${width}" height="${height}" style="display:block">${svg}</svg>`,
    );
    const path = fileURLToPath(new URL(file, import.meta.url));
    await page.screenshot(file.endsWith('.jpg') ? { path, type: 'jpeg', quality: 72 } : { path, omitBackground: true });
    await page.close();
  }
  await browser.close();
}
void draw();
