/// <reference types="vite/types/importMeta.d.ts" />
/**
 * Shows components in their states, outside the app. Any file "Something.gallery.tsx" under src/ is a page:
 *
 *   export default {
 *     filled: () => <AppButton>Save</AppButton>,
 *     disabled: () => <AppButton disabled>Save</AppButton>,
 *   };
 *
 * `npm run gallery` opens it; `node gallery/shoot.mjs Something 390` takes its picture.
 */
import type { ComponentType } from 'react';
import { createRoot } from 'react-dom/client';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { IntlProvider } from '@/i18n';
import { useAppFonts } from '@/ui/theme/useAppFonts';

type States = Record<string, ComponentType>;

const files = import.meta.glob<{ default: States }>('../src/**/*.gallery.tsx');
const pages = Object.fromEntries(
  Object.entries(files).map(([path, load]) => [path.split('/').at(-1)!.replace('.gallery.tsx', ''), load]),
);
const asked = new URLSearchParams(location.search);
const name = asked.get('name') ?? '';
const stateName = asked.get('state');

const caption = { font: '11px monospace', color: '#888', margin: '20px 0 6px' };

/** Screens and maps fill the height that they are given: by themselves, they have none. */
const giveHeight = (box: HTMLElement | null) => {
  const isFlat = (part: Element) => !part.clientHeight && getComputedStyle(part).flexGrow === '1';
  if (box && [...box.children].some(isFlat)) box.style.height = '600px';
};

function Contents() {
  return (
    <ul style={{ font: '16px/2 sans-serif' }}>
      {Object.keys(pages)
        .sort()
        .map((page) => (
          <li key={page}>
            <a href={`?name=${page}`}>{page}</a>
          </li>
        ))}
    </ul>
  );
}

function Page({ states }: { states: States }) {
  const areFontsReady = useAppFonts();
  if (!areFontsReady) return null;
  // One state alone has the whole window, as a screen or a dialog needs it.
  const Alone = stateName && states[stateName];
  return (
    <GestureHandlerRootView style={{ flex: 1 }} testID="ready">
      <SafeAreaProvider>
        {Alone ? (
          <Alone />
        ) : (
          <div style={{ padding: '0 16px 32px' }}>
            {Object.entries(states).map(([title, State]) => (
              <section key={title}>
                <a href={`?name=${name}&state=${encodeURIComponent(title)}`} style={{ textDecoration: 'none' }}>
                  <h2 style={caption}>{title}</h2>
                </a>
                <div ref={giveHeight} style={{ display: 'flex', flexDirection: 'column' }}>
                  <State />
                </div>
              </section>
            ))}
          </div>
        )}
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}

const root = createRoot(document.getElementById('root')!);
const load = pages[name];
if (load) {
  const { default: states } = await load();
  // Not in strict mode: dialogs of react-native-web don't survive being mounted twice.
  root.render(
    <IntlProvider>
      <Page states={states} />
    </IntlProvider>,
  );
} else {
  root.render(<Contents />);
}
