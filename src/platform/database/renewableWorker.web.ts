/** A weak signal comes and goes. */
const TRY_AGAIN_MS = 3000;

/** The bundler takes a blob's address back as soon as its worker has begun. */
const keepAddress = async (address: string) =>
  address.startsWith('blob:') ? URL.createObjectURL(await (await fetch(address)).blob()) : address;

/**
 * The library runs its database in a worker that it keeps to itself, and that has three faults: after a failed opening it
 * fails for ever, where a weak signal keeps its code away it never answers, and a page that was left, but lies in the
 * browser's memory for "Back", goes on holding the file. Here it gets a worker that can be ended and begun anew. May go when
 * `expo-sqlite` lets its worker be ended.
 */
class RenewableWorker extends EventTarget {
  private readonly address: Promise<string>;
  private worker: Worker;
  private readonly unanswered = new Map<number, { id: number }>();

  constructor(address: string) {
    super();
    this.address = keepAddress(address);
    this.worker = this.begin(address);
  }

  postMessage(message: { id: number }): void {
    this.unanswered.set(message.id, message);
    this.worker.postMessage(message);
  }

  async renew(): Promise<void> {
    const address = await this.address;
    this.end();
    this.worker = this.begin(address);
    for (const message of this.unanswered.values()) this.worker.postMessage(message);
  }

  end(): void {
    this.worker.terminate();
  }

  private begin(address: string): Worker {
    const worker = new SystemWorker(address);
    let hasAnswered = false;
    worker.addEventListener('message', ({ data }) => {
      hasAnswered = true;
      this.unanswered.delete(data.id);
      this.dispatchEvent(new MessageEvent('message', { data }));
    });
    const tryAgain = () => worker === this.worker && void this.renew();
    worker.addEventListener('error', () => hasAnswered || setTimeout(tryAgain, TRY_AGAIN_MS));
    return worker;
  }
}

const SystemWorker = globalThis.Worker;
let own: RenewableWorker | undefined;

/** The library makes its worker as soon as it is first asked for a database. The map's come from elsewhere. */
export function catchWorker(): void {
  if (own || !SystemWorker) return;
  globalThis.Worker = function makeWorker(address: string | URL, options?: WorkerOptions) {
    if (!/^blob:|\/worker\b/.test(String(address))) return new SystemWorker(address, options);
    globalThis.Worker = SystemWorker;
    return (own = new RenewableWorker(String(address)));
  } as unknown as typeof Worker;
  globalThis.addEventListener?.('pagehide', () => own?.end()); // whoever comes back gets a new page: `tabs` sees to it
}

/** After a failed opening, and to let go of the files */
export const renewWorker = async (): Promise<void> => own?.renew();
