/**
 * The library runs its database in a worker that it keeps to itself, and that has two faults: after a failed opening it fails
 * for ever, and a page that was left, but lies in the browser's memory for "Back", goes on holding the file. Here it gets a
 * worker that can be ended and begun anew. May go when `expo-sqlite` lets its worker be ended.
 */
class RenewableWorker extends EventTarget {
  private worker: Worker;

  constructor(private readonly address: string | URL) {
    super();
    this.worker = this.begin();
  }

  postMessage(message: unknown): void {
    this.worker.postMessage(message);
  }

  renew(): void {
    this.end();
    this.worker = this.begin();
  }

  end(): void {
    this.worker.terminate();
  }

  private begin(): Worker {
    const worker = new SystemWorker(this.address);
    worker.addEventListener('message', ({ data }) => this.dispatchEvent(new MessageEvent('message', { data })));
    return worker;
  }
}

const SystemWorker = globalThis.Worker;
let own: RenewableWorker | undefined;

/** The library makes its worker as soon as it is first asked for a database. The map's come from elsewhere. */
export function catchWorker(): void {
  if (own || !SystemWorker) return;
  globalThis.Worker = function makeWorker(address: string | URL, options?: WorkerOptions) {
    if (!/\/worker\b/.test(String(address))) return new SystemWorker(address, options);
    globalThis.Worker = SystemWorker;
    return (own = new RenewableWorker(address));
  } as unknown as typeof Worker;
  globalThis.addEventListener?.('pagehide', () => own?.end());
  // Drafts and runs are kept as over a reload; whatever waits for an answer of the ended worker would wait for ever.
  globalThis.addEventListener?.('pageshow', ({ persisted }) => persisted && own && location.reload());
}

/** After a failed opening */
export const renewWorker = (): void => own?.renew();
