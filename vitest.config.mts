import { transformAsync } from '@babel/core';
import { defineConfig } from 'vitest/config';
import app from './package.json' with { type: 'json' };

const extensions = ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.mjs', '.js', '.json'];
// Behind phone files only, or part of the build: no test sees them.
const unseen = /firebase|sentry|maplibre|datetimepicker|pager-view|expo-build-properties|^customerio|intercom/;
// Bundled once: as they lie in node_modules, these libraries do not load.
const libraries = {
  enabled: true,
  include: Object.keys(app.dependencies).filter(
    (name) => /native|expo|navigation|gorhom|shopify/.test(name) && !unseen.test(name),
  ),
  exclude: ['react-dom'], // one copy for libraries and tests
  extensions: ['.png'], // React Navigation brings pictures
  rolldownOptions: { resolve: { extensions }, moduleTypes: { '.png': 'dataurl' as const }, shimMissingExports: true },
};
// As every build does. The compiler keeps what a screen has made of its inputs: what it reads besides, such as the clock, goes
// stale there. And without the other plugin Reanimated's `useDerivedValue` and `useAnimatedReaction` stand still, without a word.
const compile = (code: string, filename: string) => {
  const parserOpts = { plugins: ['typescript' as const, 'jsx' as const] };
  const plugins = ['react-native-worklets/plugin', ['babel-plugin-react-compiler', { target: '19' }]];
  return transformAsync(code, { filename, parserOpts, plugins, configFile: false, sourceMaps: true }) as never;
};
const screens = { id: /\/src\/(?!.*\.test\.).*\.tsx?$/ };
export const compiler = { name: 'compiler', enforce: 'pre' as const, transform: { filter: screens, handler: compile } };
// The copy that libraries load: they refuse a schema made by another.
const oneGraphql = { find: /^graphql$/, replacement: 'graphql/index.js' };
// From 25 on, Node has a storage of its own, and the browser's would not be put in its place.
const noStorage = ['--no-experimental-webstorage'].filter((flag) => process.allowedNodeEnvironmentFlags.has(flag));
const execArgv = ['--import', './scripts/testDay.mjs', ...noStorage];
const browser = { environment: 'happy-dom', setupFiles: 'vitest.setup.ts' };
export default defineConfig({
  cacheDir: '.expo/vitest',
  define: { __DEV__: true },
  resolve: {
    alias: [{ find: /^react-native(\/.*)?$/, replacement: 'react-native-web' }, oneGraphql],
    extensions,
    mainFields: ['module', 'main'], // else react-native-web comes in its CommonJS form, which fails
    tsconfigPaths: true,
  },
  test: {
    execArgv,
    retry: process.env.CI ? 1 : 0,
    testTimeout: 120_000, // for busy machines: nothing here waits on purpose
    silent: 'passed-only', // only failed tests show what was logged
    env: { EXPO_OS: 'web' }, // Expo's packages refuse to load without it
    deps: { optimizer: { client: libraries } },
    projects: [
      { extends: true, test: { name: 'rules', include: ['src/**/*.test.ts', 'scripts/**/*.test.ts'] } },
      { extends: true, plugins: [compiler], test: { name: 'components', include: ['src/**/*.test.tsx'], ...browser } },
      {
        resolve: { alias: [oneGraphql] },
        test: { name: 'backend', testTimeout: 120_000, include: ['backend/**/*.test.ts'], execArgv },
      },
    ],
  },
});
