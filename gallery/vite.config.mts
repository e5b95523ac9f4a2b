import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vite';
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

const largeText = {
  name: 'large-text',
  enforce: 'pre' as const,
  transform: (code: string, id: string) =>
    id.startsWith(`${root}src/`) ? code.replace(/from 'react-native'/, "from '/gallery/largeText.tsx'") : null,
};

export default defineConfig({
  root,
  plugins: [largeText, compiler],
  resolve,
  optimizeDeps: { ...libraries, include: [...libraries.include, ...react], exclude: [], entries: ['gallery/main.tsx'] },
  server: { port: 5199, host: '127.0.0.1', watch: { ignored: ['**/backend/**', '**/.data/**', '**/dist/**'] } },
});
