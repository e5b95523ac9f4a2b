const waiting = new Set<() => void>();

/**
 * Offered beside inputs that report with a delay: hands over everything that was typed and not reported yet. A button that
 * saves what a store holds calls this first, and then reads the store.
 */
export const deliverPendingReports = (): void => [...waiting].forEach((deliver) => deliver());

/** Reports a text once it has stayed the same for a while, or at once when asked to deliver. */
export function delayReports(report: (text: string) => void) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let typed: string | undefined;
  function deliver() {
    clearTimeout(timer);
    waiting.delete(deliver);
    if (typed === undefined) return;
    const text = typed;
    typed = undefined;
    report(text);
  }
  function schedule(text: string, delay: number) {
    clearTimeout(timer);
    typed = text;
    waiting.add(deliver);
    timer = setTimeout(deliver, delay);
  }
  return { schedule, deliver };
}
