import { createContext, runInContext } from 'node:vm';

type Runtime = { global: any; kind: 1 | 2 };
/** Something on its way from one thread to the other: it is made anew where it arrives. */
type Copy = (to: Runtime) => any;

const doNothing = () => {};
const UI_FUNCTIONS = '_dispatchCommand _maybeFlushUIUpdatesQueue _notifyAboutEnd _notifyAboutProgress _updateProps';
const REANIMATED_FUNCTIONS =
  'applyCSSAnimations configureLayoutAnimationBatch getStaticFeatureFlag markNodeAsRemovable registerCSSKeyframes ' +
  'registerEventHandler runCSSTransition setDynamicFeatureFlag setShouldAnimateExitingForTag setViewStyle ' +
  'unmarkNodeAsRemovable unregisterCSSAnimations unregisterCSSKeyframes unregisterCSSTransition unregisterEventHandler';
const toDoNothing = (names: string) => Object.fromEntries(names.split(' ').map((name) => [name, doNothing]));

/**
 * The native side of worklets: animations run in a JavaScript of their own, and get copies of all that they use. What
 * can't be copied, or may not be called from there, fails here as it does on a phone.
 */
export function startWorklets(app: any, run: (task: () => unknown) => any): void {
  const main: Runtime = { global: app, kind: 1 };
  const ui: Runtime = { global: runInContext('globalThis', createContext()), kind: 2 };
  const runtimes = [undefined, main, ui];
  const copies = new WeakMap<object, Copy>();
  const remotes = new WeakMap<object, (...values: unknown[]) => unknown>();

  const read = (value: any): Copy => {
    const copy = value === undefined ? doNothing : copies.get(value);
    if (!copy) throw new app.Error(`[Worklets] Not a serializable: ${String(value)}`);
    return copy;
  };
  const once = (copy: Copy): Copy => {
    const made = new Map<Runtime, any>();
    return (to) => (made.has(to) ? made : made.set(to, copy(to))).get(to);
  };
  const list = (values: any): Copy => {
    const parts = Array.from<any, Copy>(values, read);
    return (to) => to.global.Array.from(parts, (part: Copy) => part(to));
  };
  const record = (value: object): Copy => {
    const parts = Object.entries(value).map(([key, part]) => [key, read(part)] as const);
    return (to) => {
      const made = new to.global.Object();
      for (const [key, part] of parts) made[key] = part(to);
      return made;
    };
  };
  const unpack = (value: object, kind: string): Copy => {
    const parts = record(value);
    return once((to) => to.global.__valueUnpacker(parts(to), kind));
  };
  const remote = (action: (...values: unknown[]) => unknown, name: string): Copy => {
    const copy: Copy = (to) => {
      if (to === main) return action;
      const guard = to.global.__remoteFunctionUnpacker(name);
      copies.set(guard, copy);
      remotes.set(guard, action);
      return guard;
    };
    return copy;
  };
  const anything = (value: any): Copy => {
    if (value === null || !/object|function/.test(typeof value)) return () => value;
    if (copies.has(value)) return read(value);
    if (value.__workletHash !== undefined) return unpack(value, 'Worklet');
    return Array.isArray(value) ? list(value) : record(value);
  };

  const makeModule = (own: Runtime) => {
    const wrap = (copy: Copy) => {
      const value = new own.global.Object();
      value.__serializableRef = true;
      copies.set(value, copy);
      return value;
    };
    const asItIs = (value: unknown) => wrap(() => value);
    const runOn = (kind: number, worklet: any) => read(read(worklet)(runtimes[kind]!)())(own);
    return {
      loadUnpackers: (...texts: string[]) =>
        texts.filter((_, index) => index % 3 === 0).forEach((code) => ui.global.eval(`(${code}\n)`)()),
      createSerializableBigInt: asItIs,
      createSerializableBoolean: asItIs,
      createSerializableNull: () => asItIs(null),
      createSerializableNumber: asItIs,
      createSerializableString: asItIs,
      createSerializableUndefined: () => asItIs(undefined),
      createSerializableArray: (values: unknown) => wrap(list(values)),
      createSerializableInitializer: (value: object) => wrap(unpack(value, 'Handle')),
      createSerializableLEGACY: (value: unknown) => wrap(anything(value)),
      createSerializableNonWorkletFunction: (action: any, name: string) => wrap(remote(action, name)),
      createSerializableObject: (value: object) => wrap(once(record(value))),
      createSerializableRegExp: (source: string, flags: string) => wrap((to) => new to.global.RegExp(source, flags)),
      createSerializableSet: (values: unknown) => wrap((to) => new to.global.Set(list(values)(to))),
      createSerializableWorklet: (value: object) => wrap(unpack(value, 'Worklet')),
      createShareable(host: number, first: unknown, _: boolean, onHost: unknown, onGuest: unknown) {
        const held = once((to) => to.global.__shareableHostUnpacker(read(first)(to), read(onHost)(to)));
        const copy: Copy = (to) =>
          to.kind === host ? held(to) : to.global.__shareableGuestUnpacker(host, wrap(copy), read(onGuest)(to));
        return wrap(copy);
      },
      getUIRuntimeHolder: () => ({}),
      getUISchedulerHolder: () => ({}),
      runOnRuntimeSyncWithId: runOn,
      runOnUISync: (worklet: unknown) => runOn(2, worklet),
      scheduleOnRN(action: any, values: any) {
        const call = remotes.get(action);
        if (!call) throw new own.global.Error('[Worklets] scheduleOnRN: this function is not there any more');
        setImmediate(() => run(() => call(...(read(values)(main) ?? []))));
      },
      scheduleOnRuntimeWithId: (kind: number, worklet: unknown) =>
        setImmediate(() => run(() => read(worklet)(runtimes[kind]!)())),
      scheduleOnUI: (worklets: unknown) =>
        setImmediate(() => run(() => read(worklets)(ui).forEach((worklet: () => void) => worklet()))),
      setDynamicFeatureFlag: doNothing,
    };
  };

  const uiModule = makeModule(ui);
  const makers = Object.entries(uiModule).filter(([name]) => name.startsWith('createSerializable'));
  const frames: ((time: number) => void)[] = [];
  setInterval(() => frames.splice(0).forEach((draw) => run(() => draw(performance.now()))), 16);
  Object.assign(
    ui.global,
    toDoNothing(UI_FUNCTIONS),
    Object.fromEntries(makers.map(([name, make]) => [`_${name}`, make])),
    {
      global: ui.global,
      performance,
      __DEV__: false,
      __RUNTIME_KIND: ui.kind,
      __RUNTIME_NAME: 'UI',
      __nativeRequestAnimationFrame: (draw: (time: number) => void) => void frames.push(draw),
      __workletsModuleProxy: uiModule,
      _getAnimationTimestamp: () => performance.now(),
      _measure: () => null,
      _scheduleTimeoutCallback: (ms: number, id: number) =>
        void setTimeout(() => run(() => ui.global.__runTimeoutCallback(id)), ms),
    },
  );
  app.__workletsModuleProxy = makeModule(main);
  app.__reanimatedModuleProxy = toDoNothing(REANIMATED_FUNCTIONS);
}
