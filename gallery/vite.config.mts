import { fileURLToPath } from 'node:url';
import { defineConfig, type ViteDevServer } from 'vite';
import { copyMapWorker } from '../scripts/build.ts';
import tests, { compiler } from '../vitest.config.mts';

// Components come to the page the way they come to their tests: the same aliases, plugins and bundled libraries.
const { resolve, test } = tests as any;
const libraries = test.deps.optimizer.client;
const root = fileURLToPath(new URL('..', import.meta.url));
const react = [
  'react',
  'react/jsx-runtime',
  'react/jsx-dev-runtime',
  'react/compiler-runtime',
  'react-dom',
  'react-dom/client',
];
copyMapWorker();

const largeText = {
  name: 'large-text',
  enforce: 'pre' as const,
  transform: (code: string, id: string) =>
    id.startsWith(`${root}src/`) ? code.replace(/from 'react-native'/, "from '/gallery/largeText.tsx'") : null,
};

// No backend stands behind the page: what maps and the sign-in ask it by themselves is answered with nothing.
const backend = {
  name: 'backend',
  configureServer: ({ middlewares }: ViteDevServer) => {
    for (const path of ['/land', '/oidc']) middlewares.use(path, (_, response) => void response.end('[]'));
  },
};

export default defineConfig({
  root,
  plugins: [largeText, compiler, backend],
  resolve,
  optimizeDeps: { ...libraries, include: [...libraries.include, ...react], exclude: [], entries: ['gallery/main.tsx'] },
  server: { port: 5199, host: '127.0.0.1', watch: { ignored: ['**/backend/**', '**/.data/**', '**/dist/**'] } },
});
