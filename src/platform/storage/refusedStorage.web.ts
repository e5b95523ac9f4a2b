/**
 * Browsers can be told to keep nothing: the first look at their storage throws then, wherever it comes from. Things last as
 * long as the page in that case. Imported before anything that reads what was kept.
 */
class PageStorage implements Storage {
  private texts = new Map<string, string>();
  get length() {
    return this.texts.size;
  }
  key = (index: number) => [...this.texts.keys()][index] ?? null;
  getItem = (key: string) => this.texts.get(key) ?? null;
  setItem = (key: string, text: string) => void this.texts.set(key, String(text));
  removeItem = (key: string) => void this.texts.delete(key);
  clear = () => this.texts.clear();
}

/** The sign-in window hands its answer over by way of what the page that opened it has kept. */
function findOpeners(name: 'localStorage' | 'sessionStorage'): Storage | undefined {
  try {
    return (globalThis.opener as Window | null)?.[name];
  } catch {
    return undefined; // another site's page
  }
}

for (const name of ['localStorage', 'sessionStorage'] as const) {
  try {
    globalThis[name].getItem('');
  } catch {
    Object.defineProperty(globalThis, name, { value: findOpeners(name) ?? new PageStorage(), configurable: true });
  }
}
