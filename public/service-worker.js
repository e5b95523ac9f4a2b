// Keeps the code of one build as the browser has compiled it, so that the next start takes half the time and needs no
// signal for a screen's code. The names of these files change with their content: none is ever out of date. What draws the
// map does not, so that it is kept with its build.
const build = self.location.search;
const MAP_FILES = ['/maplibre/maplibre-gl-worker.mjs', '/maplibre/maplibre-gl-shared.mjs'];

async function keepCode() {
  const cache = await caches.open(build);
  const first = new URLSearchParams(build).getAll('script');
  await cache.addAll([...first, ...MAP_FILES]);
  // These name the others, which the app reads when a screen needs them.
  const texts = await Promise.all(first.map(async (script) => (await cache.match(script)).text()));
  const named = new Set(texts.flatMap((text) => text.match(/\/_expo\/static\/js\/web\/[\w-]+\.js/g) ?? []));
  await cache.addAll([...named].filter((script) => !first.includes(script)));
}

async function forgetOtherBuilds() {
  for (const name of await caches.keys()) if (name.startsWith('?') && name !== build) await caches.delete(name);
}

self.addEventListener('install', (event) => {
  // Browsers that can't look into the cache by themselves would have to wake this worker for every file.
  if (!event.addRoutes) return;
  const routes = ['/_expo/*', ...MAP_FILES];
  event.addRoutes(routes.map((pathname) => ({ condition: { urlPattern: { pathname } }, source: 'cache' })));
  event.waitUntil(keepCode());
  self.skipWaiting();
});
self.addEventListener('activate', (event) => event.waitUntil(forgetOtherBuilds()));
