import { defineConfig } from '@playwright/test';
import { findChromium } from './scripts/chromium.ts';

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  retries: 1, // for busy machines; a journey that needed it is listed as flaky, and has a fault to be found
  timeout: 120_000, // for busy machines, and journeys of two people
  expect: { timeout: 20_000 }, // for machines on which eight journeys are too many: a screen that is right comes late there
  reporter: [['list']],
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    // It keeps all code for the next start, which takes a sixth of a journey's time. Those into a dead spot need it.
    serviceWorkers: 'block',
    locale: 'en-GB',
    timezoneId: 'Europe/Oslo',
    screenshot: 'only-on-failure',
    trace: 'on-first-retry', // always, it takes a fifth of the time. Of one journey: `--trace on`
    launchOptions: {
      executablePath: process.env.CHROMIUM || findChromium(),
      // Containers often name no language: then Chromium keeps no file name with an "ø".
      env: { ...process.env, LC_ALL: 'C.UTF-8' },
      // The map draws with WebGL, also on machines without a graphics card.
      args: [
        '--use-angle=swiftshader',
        '--enable-unsafe-swiftshader',
        '--disable-gpu-rasterization', // what has no map is drawn quicker without it
        '--disable-background-networking',
      ],
    },
  },
});
