import { createHash, randomBytes } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { sep } from 'node:path';
import { createContext, runInContext } from 'node:vm';
import { ahead, shiftClock } from '../../scripts/testDay.mjs';
import { makeTracking } from './tracking.ts';
import { startWorklets } from './worklets.ts';

type View = { tag: number; name: string; props: any; children: View[]; handle: unknown };
type Handle = object;
/** What a view says or is called by */
type Name = string | RegExp;
type Options = {
  /** The app's JavaScript, as it is built for this system */
  bundle: string;
  /** What the phone reaches as localhost:4000 */
  server: string;
  /** Does what the user does on a page that the app opens, and answers where that leads. */
  browse: (address: string) => Promise<string>;
  /** Android copies a font before it can be used. */
  hasRoom?: boolean;
  hasSignal?: boolean;
};

/** A phone's engine (Hermes) knows less than Node.js, and a few things that the systems put there. */
const ENGINE = `
  const iterators = Object.getPrototypeOf(Object.getPrototypeOf([].values()));
  for (const [owner, ...names] of [
    [globalThis, 'Atomics', 'FinalizationRegistry', 'Iterator', 'SharedArrayBuffer', 'Temporal', 'WebAssembly'],
    [iterators, ...Object.getOwnPropertyNames(iterators)],
    [Array, 'fromAsync'],
    [Array.prototype, 'toSorted'],
    [Map, 'groupBy'],
    [Map.prototype, 'getOrInsert', 'getOrInsertComputed'],
    [Object, 'groupBy'],
    [RegExp, 'escape'],
    [Uint8Array, 'fromBase64', 'fromHex'],
    [Uint8Array.prototype, 'toBase64', 'toHex'],
  ])
    for (const name of names) delete owner[name];
  for (const name of Object.getOwnPropertyNames(Intl))
    if (!/^(Collator|DateTimeFormat|NumberFormat|getCanonicalLocales)$/.test(name)) delete Intl[name];
  globalThis.TextEncoder = class {
    encode = (text = '') => Uint8Array.from(unescape(encodeURIComponent(text)), (letter) => letter.charCodeAt(0));
  };
  class EventEmitter {
    addListener() { return { remove() {} }; }
    removeListener() {}
    removeAllListeners() {}
  }
  class SharedObject extends EventEmitter {}
  globalThis.expo = {
    EventEmitter,
    SharedObject,
    SharedRef: class extends SharedObject {},
    NativeModule: class extends EventEmitter {},
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
  };`;
const ABSENT = /^(EXDevLauncher|Expo(Go|Updates)|FrameRateLogger|NativePerformanceCxx|PlatformLocalStorage|RNC_.*)$/;
const SCREEN = { width: 390, height: 844, scale: 3, fontScale: 1 };
const ROW_HEIGHT = 40;
/** An iPhone takes at least so long to put a dialog away that slides or fades */
const LEAVING_MS = 100;
const PATIENCE_MS = 30_000;
/** Longer than any phone takes to call a press a long one */
const HOLD_MS = 600;
const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
const doNothing = () => {};
/** Fits whoever waits for an answer, and whoever has subscribed to something. */
const answerNothing = () => Object.assign(Promise.resolve(), { remove: doNothing });

/** What lies on the phone, from one start of the app to the next */
const [storage, secrets, files] = Array.from({ length: 3 }, () => new Map<string, string>());

export type Phone = ReturnType<typeof startPhone>;

/**
 * Runs a phone's bundle with a stand-in for the native side: views are kept in a tree, and a map is a piece of the
 * earth that can be pressed. A native module that nobody describes here is there and does nothing.
 */
export function startPhone({ bundle, server, browse, hasRoom = true, hasSignal = true }: Options) {
  const isIphone = bundle.split(sep).includes('ios');
  const context = createContext();
  runInContext(ENGINE, context);
  runInContext(`(${shiftClock})(${ahead})`, context);
  const app = runInContext('globalThis', context);
  const failures: string[] = [];
  let isOpen = true;
  /** What the server has not answered yet */
  let onTheWay = 0;
  const run = (task: () => unknown): any => {
    if (!isOpen) return undefined;
    try {
      return task();
    } catch (error) {
      failures.push(String((error as Error).stack));
    }
  };
  /** Made by the phone: worklets copy nothing that comes from elsewhere. */
  const toApp = (value: object) => app.JSON.parse(JSON.stringify(value));

  // Views
  const views = new WeakMap<Handle, View>();
  const rows = new Set<number>();
  const told = new Set<string>();
  let roots: View[] = [];
  let dispatch: (handle: unknown, type: string, event: object) => void;
  const hand = (view: View): Handle => {
    const handle = new app.Object();
    views.set(handle, view);
    return handle;
  };
  const take = (handle: Handle) => views.get(handle)!;
  const copy = (handle: Handle, children: Iterable<Handle> | null, props?: object) =>
    hand({ ...take(handle), children: Array.from(children ?? [], take), props: { ...take(handle).props, ...props } });
  /** By their tags, whether those that are open were shown */
  const dialogs = new Map<number, boolean>();
  /** Of the screens in a stack only the last can be seen, and of tabs the one that is chosen. */
  const walk = (view: View): View[] =>
    dialogs.get(view.tag) === false || view.props.activityState === 0
      ? [view]
      : [view, ...view.children.slice(view.name === 'RNSScreenStack' ? -1 : 0).flatMap(walk)];
  const getViews = () => roots.flatMap(walk);
  /** All that can be pressed: a dialog covers what it was opened from. */
  const getFront = () => {
    const dialog = getViews().findLast(({ tag }) => dialogs.get(tag));
    return dialog ? walk(dialog) : getViews();
  };
  const emit = ({ handle, tag }: View, type: string, event: object = {}) =>
    run(() => dispatch(handle, type, toApp({ target: tag, ...event })));
  const getHeight = (view?: View) => (view && rows.has(view.tag) ? ROW_HEIGHT : SCREEN.height);
  const measure = (handle: Handle, answer: (...numbers: number[]) => void) =>
    answer(0, 0, SCREEN.width, getHeight(views.get(handle)), 0, 0);

  // Maps: each looks at a piece of the earth.
  const bounds = new Map<number, number[]>();
  const isMap = ({ name }: View) => name.endsWith('MapView');
  const getCamera = (map: View) => map.children.find(({ name }) => name === 'MLRNCamera')!;
  function look(camera: number, [west, south, east, north]: number[]) {
    bounds.set(camera, [west, south, east, north]);
    const map = getViews().find((view) => isMap(view) && getCamera(view).tag === camera);
    const center = [(west + east) / 2, (south + north) / 2];
    if (map) emit(map, 'topRegionDidChange', { center, bounds: bounds.get(camera) });
  }

  // Dialogs: an iPhone shows none as long as another one, or a sheet, is there that it doesn't stand in. It forgets it.
  const isAbove = (view: View) => dialogs.get(view.tag) || /modal/i.test(view.props.stackPresentation);
  let leavingUntil = 0;
  function showDialogs() {
    const hosts = getViews().filter(({ name }) => name === 'RCTModalHostView');
    const open = hosts.filter(({ props }) => props.visible !== false);
    for (const tag of dialogs.keys()) {
      if (open.some((host) => host.tag === tag)) continue;
      const isSlow = hosts.some((host) => host.tag === tag && host.props.animationType !== 'none');
      if (isSlow && dialogs.get(tag)) leavingUntil = Date.now() + LEAVING_MS;
      dialogs.delete(tag);
    }
    for (const host of open.filter(({ tag }) => !dialogs.has(tag))) {
      const isAlone = !getViews().some((view) => isAbove(view) && !walk(view).includes(host));
      dialogs.set(host.tag, !isIphone || (isAlone && Date.now() >= leavingUntil));
      if (dialogs.get(host.tag)) setTimeout(emit, 0, host, 'topShow');
    }
  }

  /** What a phone tells by itself of what it has drawn */
  const report = () => {
    showDialogs();
    const tellOnce = (view: View, type: string, event?: object) => {
      if (!told.has(type + view.tag)) setTimeout(emit, 0, view, type, event);
      told.add(type + view.tag);
    };
    for (const view of getViews()) {
      const { name, props, children, tag } = view;
      if (name.endsWith('ScrollView'))
        children.flatMap(walk).forEach((row) => row !== children[0] && rows.add(row.tag));
      const layout = { x: 0, y: 0, width: SCREEN.width, height: getHeight(view) };
      if (props.onLayout) tellOnce(view, 'topLayout', { layout });
      if (isMap(view)) tellOnce(view, 'topDidFinishLoadingStyle');
      if (name === 'MLRNCamera' && !bounds.has(tag)) setTimeout(look, 0, tag, props.initialViewState.bounds);
      if (name === 'RCTModalHostView' && props.visible === false) tellOnce(view, 'topDismiss');
    }
  };
  app.nativeFabricUIManager = {
    createNode: (tag: number, name: string, _root: number, props: object, handle: unknown) =>
      hand({ tag, name, props: { ...props }, children: [], handle }),
    cloneNodeWithNewChildren: (view: Handle, children: Handle[]) => copy(view, children),
    cloneNodeWithNewProps: (view: Handle, props: object) =>
      hand({ ...take(view), props: { ...take(view).props, ...props } }),
    cloneNodeWithNewChildrenAndProps: (view: Handle, props: object) => copy(view, null, props),
    appendChild: (parent: Handle, child: Handle) => (take(parent).children.push(take(child)), parent),
    createChildSet: () => new app.Array(),
    appendChildToSet: (children: Handle[], child: Handle) => void children.push(child),
    completeRoot(_root: number, children: Handle[]) {
      roots = Array.from(children, take);
      report();
    },
    registerEventHandler: (handler: typeof dispatch) => void (dispatch = handler),
    unstable_getCurrentEventPriority: () => 1,
    ...Object.fromEntries(
      ['dispatchCommand', 'findShadowNodeByTag_DEPRECATED', 'setIsJSResponder'].map((name) => [name, doNothing]),
    ),
  };

  // Gestures that the app feels by itself, by the view that they begin on
  const gestures = new Map<number, number>();

  // Native modules
  const constants = (values: object) => ({ getConstants: () => toApp(values) });
  const silent = (members: object = {}) =>
    new Proxy<any>(members, {
      get: (own, name) => {
        if (name in own || typeof name !== 'string' || name === 'then') return own[name];
        return name === 'getConstants' ? () => ({}) : answerNothing;
      },
    });
  const answer = (work: (values: any[]) => unknown) => (values: any[], done: (error: null, result: unknown) => void) =>
    queueMicrotask(() => run(() => done(null, work([...values]))));
  let emitter: () => { emit: (name: string, event: object) => void };
  const version = { major: 0, minor: 86, patch: 0 };
  const metrics = { insets: { top: 47, right: 0, bottom: 34, left: 0 }, frame: { x: 0, y: 0, ...SCREEN } };
  /** Nobody is there to answer one. */
  const tellAlert = ({ title, message }: { title: string; message?: string }) =>
    failures.push(`An alert: ${title} ${message ?? ''}`);
  const modules: Record<string, object> = {
    AlertManager: { alertWithArgs: tellAlert },
    AppState: constants({ initialAppState: 'active' }),
    BlobModule: constants({ BLOB_URI_SCHEME: 'blob' }),
    DialogManagerAndroid: { showAlert: tellAlert },
    DeviceInfo: constants({ Dimensions: { window: SCREEN, screen: SCREEN } }),
    ExceptionsManager: { reportException: ({ message, isFatal }: any) => isFatal && failures.push(message) },
    IntentAndroid: { getInitialURL: async () => null },
    KeyboardController: { viewPositionInWindow: async () => toApp({ x: 0, y: 0 }) },
    LinkingManager: { getInitialURL: async () => null },
    MLRNCameraModule: { setStop: async (camera: number, to: any) => to.bounds && look(camera, to.bounds) },
    NativeDOMCxx: {
      linkRootNode: () => hand({ tag: 0, name: '', props: {}, children: [], handle: null }),
      measure,
      measureInWindow: measure,
      measureLayout: (view: Handle, _: Handle, _fail: unknown, tell: () => void) => measure(view, tell),
    },
    NativeMicrotasksCxx: { queueMicrotask: (task: () => void) => queueMicrotask(() => run(task)) },
    // Without an answer React Native goes by its defaults, as on a phone.
    NativeReactNativeFeatureFlagsCxx: new Proxy({}, { get: () => doNothing, has: () => true }),
    NativeRNFBTurboApp: constants({ NATIVE_FIREBASE_APPS: [], FIREBASE_RAW_JSON: '{}' }),
    PlatformConstants: constants({ osVersion: '18.0', Version: 35, Release: '15', reactNativeVersion: version }),
    ReanimatedModule: { installTurboModule: () => true },
    RNGestureHandlerModule: {
      attachGestureHandler: (gesture: number, view: number) => void gestures.set(view, gesture),
    },
    RNCAsyncStorage: {
      getAllKeys: (done: () => void) => answer(() => [...storage.keys()])([], done),
      multiGet: answer((keys) => keys.map((key) => [key, storage.get(key) ?? null])),
      multiSet: answer((pairs) => pairs.forEach(([key, value]) => storage.set(key, value))),
      multiRemove: answer((keys) => keys.forEach((key) => storage.delete(key))),
    },
    RNCSafeAreaContext: constants({ initialWindowMetrics: metrics }),
    SourceCode: constants({ scriptURL: 'file:///main.jsbundle' }),
    WorkletsModule: { installTurboModule: () => startWorklets(app, run) },
  };
  const { SharedObject } = app.expo;
  const tracking = makeTracking(app);
  const expoModules: Record<string, object> = {
    ...tracking.modules,
    ExpoApplication: { nativeApplicationVersion: '1.0.0' },
    ExpoAsset: {
      async downloadAsync(address: string) {
        if (!hasRoom) throw new app.Error('Unable to download asset');
        return address;
      },
    },
    ExpoCrypto: {
      digestStringAsync: async (_: string, text: string, { encoding }: { encoding: 'base64' }) =>
        createHash('sha256').update(text).digest(encoding),
      getRandomValues: (values: Uint8Array) => values.set(randomBytes(values.length)),
    },
    ExpoCryptoAES: { EncryptionKey: SharedObject, SealedData: SharedObject },
    ExpoFetchModule: {
      NativeRequest: class extends SharedObject {
        constructor(private response: { answer: Response }) {
          super();
        }
        async start(address: string, init: RequestInit, body: BodyInit) {
          if (!hasSignal) throw new app.Error('The Internet connection appears to be offline.');
          onTheWay += 1;
          const asking = fetch(address.replace('http://localhost:4000', server), { ...init, body });
          this.response.answer = await asking.finally(() => (onTheWay -= 1));
          if (!isOpen) await new Promise(doNothing); // the app that has asked is no more
        }
        cancel() {}
      },
      NativeResponse: class extends SharedObject {
        declare answer: Response;
        get status() {
          return this.answer.status;
        }
        get _rawHeaders() {
          return [...this.answer.headers];
        }
        text = () => this.answer.text();
      },
    },
    ExpoFontLoader: { getLoadedFonts: () => [], loadAsync: async () => {} },
    ExpoLocalization: {
      getCalendars: () => [{ uses24hourClock: true, timeZone: 'Europe/Oslo' }],
      getLocales: () => [{ languageTag: 'en-GB', languageCode: 'en', regionCode: 'NO', decimalSeparator: ',' }],
    },
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key: string) => secrets.get(key) ?? null,
      setValueWithKeyAsync: async (value: string, key: string) => void secrets.set(key, value),
      deleteValueWithKeyAsync: async (key: string) => void secrets.delete(key),
    },
    ExpoWebBrowser: {
      openAuthSessionAsync: async (address: string) => ({ type: 'success', url: await browse(address) }),
      async openBrowserAsync(address: string) {
        const url = await browse(address);
        setTimeout(() => run(() => emitter().emit('url', toApp({ url }))));
        setTimeout(() => run(() => emitter().emit('appStateDidChange', toApp({ app_state: 'active' }))));
        return { type: 'opened' };
      },
    },
    ExponentConstants: { manifest: '{"scheme":"tillora"}' },
    FileSystem: {
      documentDirectory: 'file:///documents/',
      FileSystemDirectory: class extends SharedObject {
        constructor(readonly uri: string) {
          super();
        }
        validatePath() {}
        create() {}
      },
      FileSystemFile: class extends SharedObject {
        constructor(readonly uri: string) {
          super();
        }
        validatePath() {}
        get exists() {
          return files.has(this.uri);
        }
        write = (text: string) => void files.set(this.uri, text);
        text = async () => files.get(this.uri);
        delete = () => void files.delete(this.uri);
      },
    },
  };
  const find = (known: Record<string, object>) => {
    const found = new Map<string, unknown>();
    return (name: string) => {
      if (!found.has(name)) found.set(name, ABSENT.test(name) ? null : silent(known[name]));
      return found.get(name);
    };
  };
  const byName = (find: (name: string) => unknown) => new Proxy({}, { get: (_, name) => find(String(name)) });
  app.__turboModuleProxy = find(modules);
  app.nativeModuleProxy = byName(app.__turboModuleProxy);
  app.expo.modules = byName(find(expoModules));

  // The engine's surroundings
  const timers = new Map<number, ReturnType<typeof setTimeout>>();
  const schedule =
    (set: typeof setTimeout) =>
    (task: (...values: unknown[]) => void, ms: number, ...values: unknown[]) => {
      timers.set(
        timers.size + 1,
        set(() => run(() => task(...values)), ms),
      );
      return timers.size;
    };
  const clear = (id: number) => clearTimeout(timers.get(id));
  Object.assign(app, {
    atob,
    btoa,
    setTimeout: schedule(setTimeout),
    setInterval: schedule(setInterval as typeof setTimeout),
    clearTimeout: clear,
    clearInterval: clear,
    requestAnimationFrame: (draw: (time: number) => void) => app.setTimeout(() => draw(performance.now()), 16),
    cancelAnimationFrame: clear,
    nativePerformanceNow: () => performance.now(),
    /** Where a screen fails while it is drawn, the app logs it and offers to try again. */
    nativeLoggingHook: (text: string) => text.includes('componentStack') && failures.push(text),
    RN$Bridgeless: true,
    RN$handleException: () => false,
    RN$registerCallableModule(name: string, load: typeof emitter) {
      if (name === 'RCTDeviceEventEmitter') emitter = load;
    },
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
  });
  run(() => runInContext(readFileSync(bundle, 'utf8'), context));
  run(() => app.RN$AppRegistry.runApplication('main', { rootTag: 1, initialProps: {} }));

  // A user
  /** As people read it: where a line must not end, a blank is a blank all the same. */
  const read = ({ name, props, children }: View): string =>
    name === 'RCTRawText' ? props.text.replaceAll('\u00a0', ' ').replaceAll('\u200b', '') : children.map(read).join('');
  const nameOf = (view: View): string | undefined =>
    view.props.accessibilityLabel ?? view.props.placeholder ?? (view.name === 'RCTText' ? read(view) : undefined);
  const shows = (view: View, name: Name) =>
    view.name === 'MLRNGeoJSONSource'
      ? view.props.data.includes(`"${name}"`)
      : typeof name === 'string'
        ? name === nameOf(view)
        : name.test(nameOf(view) ?? '');
  const isDisabled = (view: View) =>
    getViews().some((each) => each.props.accessibilityState?.disabled && walk(each).includes(view));
  /** Waits as long as a busy machine needs. Fails with what the app has failed with. */
  async function until<Found>(
    find: () => Found | undefined | false | Promise<Found | undefined | false>,
    name: Name,
  ): Promise<Found> {
    for (const end = Date.now() + PATIENCE_MS; Date.now() < end && failures.length === 0; await pause(20)) {
      const found = await find();
      if (found) return found;
    }
    const seen = getFront().filter((view) => view.name === 'RCTText');
    throw new Error([`Not found: ${name}. On the screen: ${seen.map(read).join(' | ')}`, ...failures].join('\n'));
  }
  async function findOnMap(right: number, up: number) {
    const isReady = ({ children }: View) => children.some(({ name }) => name === 'MLRNGeoJSONSource');
    const map = await until(() => getViews().find((view) => isMap(view) && isReady(view)), 'a map');
    const [west, south, east, north] = bounds.get(getCamera(map).tag)!;
    return { map, lngLat: [west + right * (east - west), south + up * (north - south)] };
  }
  let presses = 0;
  /** The last one drawn lies on top. */
  const see = (name: Name, isWanted = (_view: View) => true) =>
    until(() => getFront().findLast((view) => shows(view, name) && isWanted(view)), name);
  return {
    see,
    until,
    setSignal: (isThere: boolean) => void (hasSignal = isThere),
    /** It goes into its user's pocket, or another app lies on top. There it has time to hear what it has asked for. */
    async putAway() {
      for (const app_state of isIphone ? ['inactive', 'background'] : ['background'])
        run(() => emitter().emit('appStateDidChange', toApp({ app_state })));
      for (let quiet = 0; quiet < 20; quiet = onTheWay > 0 ? 0 : quiet + 1) await pause(50); // an answer may lead to a question
    },
    /** It ends the app, which hears nothing of that. */
    endApp: () => void (isOpen = false),
    /** What the app has kept of running jobs */
    database: tracking.database,
    allowPosition: tracking.allowPosition,
    isFollowed: tracking.isFollowed,
    /** The phone is carried to this place, once the app wants to know. */
    async moveTo(latitude: number, longitude: number) {
      await until(tracking.isFollowed, 'location updates');
      await tracking.moveTo(latitude, longitude);
    },
    async press(name: Name) {
      const view = walk(await see(name, (each) => !isDisabled(each))).findLast((each) => each.name !== 'RCTRawText')!;
      const pageY = 100 * presses++; // never twice in the same place, as an impatient thumb does it
      const touch = { identifier: 1, target: view.tag, pageX: 0, pageY, timestamp: Date.now() };
      emit(view, 'topTouchStart', { touches: [touch], changedTouches: [touch] });
      emit(view, 'topTouchEnd', { touches: [], changedTouches: [touch] });
    },
    /** Taps what feels fingers by itself, at a share of its width. The app is busy, and hears of all of it at once. */
    async tap(name: Name, right: number) {
      const view = await see(name, ({ tag }) => gestures.has(tag));
      const touch = { identifier: 1, target: view.tag, pageX: 0, pageY: 100 * presses++, timestamp: Date.now() };
      const place = { handlerTag: gestures.get(view.tag), x: right * SCREEN.width };
      emit(view, 'topTouchStart', { touches: [touch], changedTouches: [touch] });
      emit(view, 'topTouchEnd', { touches: [], changedTouches: [touch] });
      const states = [0, 2, 4, 5]; // unknown, began, active, ended
      for (const [index, state] of states.slice(1).entries())
        run(() => emitter().emit('onGestureHandlerStateChange', toApp({ ...place, oldState: states[index], state })));
    },
    async type(name: Name, text: string) {
      emit(await see(name, (view) => view.name.includes('TextInput')), 'topChange', { text, eventCount: 1 });
    },
    /** Presses the map on the present screen, at a share of its width and height. */
    async pressMap(right: number, up: number) {
      const { map, lngLat } = await findOnMap(right, up);
      emit(map, 'topPress', { lngLat, point: [right * SCREEN.width, (1 - up) * SCREEN.height] });
      await pause(100); // of two at once, one is a marker's
    },
    /**
     * A finger goes from the marker that is nearest to one place to another one, at once or after it has held still. An
     * iPhone's marker feels a finger only once it is held; Android's are pictures, and the app feels fingers on the map.
     */
    async pushOnMap([right, up]: [number, number], [toRight, toUp]: [number, number], isHolding = false) {
      const { map, lngLat } = await findOnMap(right, up);
      if (!isIphone) {
        const put = (type: string, pageX: number, pageY: number) => {
          // It counts from the view that the finger is on by now: a button, after it has left the map.
          const [locationX, locationY] = type === 'topTouchStart' ? [pageX, pageY] : [0, 0];
          const touch = { identifier: 1, target: map.tag, locationX, locationY, pageX, pageY };
          const changedTouches = [{ ...touch, timestamp: Date.now() }];
          emit(map, type, { touches: type === 'topTouchEnd' ? [] : changedTouches, changedTouches });
        };
        put('topTouchStart', right * SCREEN.width, (1 - up) * SCREEN.height);
        if (isHolding) await pause(HOLD_MS);
        put('topTouchMove', toRight * SCREEN.width, (1 - toUp) * SCREEN.height);
        put('topTouchEnd', toRight * SCREEN.width, (1 - toUp) * SCREEN.height);
        return;
      }
      if (!isHolding) return;
      const getDistance = ({ props }: View) => Math.hypot(props.lngLat[0] - lngLat[0]!, props.lngLat[1] - lngLat[1]!);
      const markers = walk(map).filter(({ name }) => name === 'MLRNPointAnnotation');
      const marker = markers.reduce((nearest, each) => (getDistance(each) < getDistance(nearest) ? each : nearest));
      const handlerTag = await until(() => gestures.get(marker.children[0]!.tag), 'a marker that can be dragged');
      const way = { translationX: (toRight - right) * SCREEN.width, translationY: (up - toUp) * SCREEN.height };
      const tell = (name: string, event: object) =>
        run(() => emitter().emit(`onGestureHandler${name}`, toApp({ handlerTag, ...event })));
      tell('StateChange', { translationX: 0, translationY: 0, oldState: 2, state: 4 }); // from "began" to "active"
      tell('Event', { ...way, state: 4 });
      tell('StateChange', { ...way, oldState: 4, state: 5 }); // to "ended"
    },
  };
}
