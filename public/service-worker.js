// Keeps one build of the app as the browser has compiled it, so that the next start takes half the time and needs no signal.
// The names of its scripts change with their content: none is ever out of date. What draws the map does not, so that it is
// kept with its build, and so is the page: it names the scripts.
const build = self.location.search;
const PAGE = '/';
const MAP_FILES = ['/maplibre/maplibre-gl-worker.mjs', '/maplibre/maplibre-gl-shared.mjs'];
/** Scripts, and the database of the device */
const CODE = /\/_expo\/static\/js\/web\/[\w-]+\.js|\/assets\/[\w./-]+\.wasm/g;
/** On a weak signal the page comes from the device after this time. */
const LONGEST_WAIT_MS = 4000;

async function keepCode() {
  const cache = await caches.open(build);
  const first = new URLSearchParams(build).getAll('script');
  // A script names others, which the app reads when a screen needs them, and those may name more.
  const known = new Set([...first, ...MAP_FILES]);
  for (let next = [...known]; next.length > 0; next.forEach((file) => known.add(file))) {
    await cache.addAll(next);
    const texts = await Promise.all(next.map(async (file) => (await cache.match(file)).text()));
    next = [...new Set(texts.flatMap((text) => text.match(CODE) ?? []))].filter((file) => !known.has(file));
  }
  const page = await fetch(PAGE, { cache: 'no-cache' });
  const text = await page.clone().text();
  if (first.every((script) => text.includes(script))) await cache.put(PAGE, page); // else a newer build is there already
}

async function forgetOtherBuilds() {
  for (const name of await caches.keys()) if (name.startsWith('?') && name !== build) await caches.delete(name);
}

/** The newest page, as long as there is a signal. While the server is down, a proxy in front of it sends a page of its own. */
async function openPage(request) {
  const answer = fetch(request);
  const kept = await (await caches.open(build)).match(PAGE);
  if (!kept) return answer;
  const newest = answer.then((page) => (page.status < 500 ? page : kept));
  const patience = new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT_MS, kept));
  return Promise.race([newest, patience]).catch(() => kept);
}

const readCode = async (request) => (await (await caches.open(build)).match(request)) ?? fetch(request);

self.addEventListener('install', (event) => {
  // Browsers that can look into the cache by themselves need not wake this worker for every file.
  event.addRoutes?.([
    ...['/_expo/*', '/assets/*.wasm', ...MAP_FILES].map((pathname) => ({
      condition: { urlPattern: { pathname } },
      source: 'cache',
    })),
    // No race with the network: without a signal, Chrome lost what had won it, and one page in ten stayed white.
    { condition: { urlPattern: { pathname: PAGE }, requestMode: 'navigate' }, source: 'fetch-event' },
    { condition: { urlPattern: new URLPattern({}) }, source: 'network' },
  ]);
  event.waitUntil(keepCode());
  self.skipWaiting();
});
self.addEventListener('activate', (event) => event.waitUntil(forgetOtherBuilds()));
self.addEventListener('fetch', (event) => {
  const { mode, url } = event.request;
  const { origin, pathname } = new URL(url);
  if (origin !== self.location.origin) return;
  if (mode === 'navigate' && pathname === PAGE) event.respondWith(openPage(event.request));
  else if (pathname.startsWith('/_expo/') || pathname.endsWith('.wasm') || MAP_FILES.includes(pathname))
    event.respondWith(readCode(event.request));
});
