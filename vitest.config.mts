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
// Reanimated's Babel plugin: without it `useDerivedValue` and `useAnimatedReaction` stand still, without a word.
const worklets = (code: string, filename: string) => {
  const parserOpts = { plugins: ['typescript' as const, 'jsx' as const] };
  return transformAsync(code, {
    filename,
    parserOpts,
    plugins: ['react-native-worklets/plugin'],
    configFile: false,
  }) as never;
};
const animated = { id: /^(?!.*node_modules).*\.tsx?$/, code: 'react-native-reanimated' };
// The copy that libraries load: they refuse a schema made by another.
const oneGraphql = { find: /^graphql$/, replacement: 'graphql/index.js' };
// From 25 on, Node has a storage of its own, and the browser's would not be put in its place.
const noStorage = ['--no-experimental-webstorage'].filter((flag) => process.allowedNodeEnvironmentFlags.has(flag));
const execArgv = ['--import', './scripts/testDay.mjs', ...noStorage];
const browser = { environment: 'happy-dom', setupFiles: 'vitest.setup.ts' };
export default defineConfig({
  cacheDir: '.expo/vitest',
  define: { __DEV__: true },
  plugins: [{ name: 'worklets', enforce: 'pre', transform: { filter: animated, handler: worklets } }],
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
      { extends: true, test: { name: 'components', include: ['src/**/*.test.tsx'], ...browser } },
      {
        resolve: { alias: [oneGraphql] },
        test: { name: 'backend', testTimeout: 120_000, include: ['backend/**/*.test.ts'], execArgv },
      },
    ],
  },
});
