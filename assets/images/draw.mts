/** Draws the app's icon, its splash picture and the browser's icon from the emblem: npx tsx assets/images/draw.mts */
import { fileURLToPath } from 'node:url';
import { chromium } from 'playwright-core';
import { EMBLEM } from '../../src/ui/brand/shapes';

const MAIN = '#ca5028';
const pictures = [
  // Phones round the corners themselves, so the ground fills the square.
  { name: 'icon', size: 1024, emblem: 0.58, ink: '#fff', ground: MAIN },
  // Only the middle two thirds are sure to be seen, whatever shape the phone cuts out.
  { name: 'adaptive-icon', size: 1024, emblem: 0.42, ink: MAIN, ground: 'none' },
  { name: 'splash', size: 512, emblem: 0.8, ink: MAIN, ground: 'none' },
  { name: 'favicon', size: 48, emblem: 0.96, ink: MAIN, ground: 'none' },
];

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' });
for (const { name, size, emblem, ink, ground } of pictures) {
  const page = await browser.newPage({ viewport: { width: size, height: size } });
  const scale = (size * emblem) / 24;
  const offset = (size * (1 - emblem)) / 2;
  await page.setContent(`<body style="margin:0"><svg width="${size}" height="${size}" style="display:block">
    <rect width="100%" height="100%" fill="${ground}"/>
    <path d="${EMBLEM}" fill="${ink}" transform="translate(${offset} ${offset}) scale(${scale})"/></svg>`);
  const path = fileURLToPath(new URL(`${name}.png`, import.meta.url));
  await page.screenshot({ path, omitBackground: true });
  await page.close();
}
await browser.close();
