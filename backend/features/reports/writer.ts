import { fork } from 'node:child_process';
import { randomUUID } from 'node:crypto';
import { fileURLToPath } from 'node:url';
import { dayAt } from '../../days';
import { sendMail } from '../../outbox';
import { member } from '../../store/search';
import type { Store, Stored } from '../../store/store';
import { FARMS } from '../farms';
import { FILES } from '../files';
import { ACCOUNTS } from '../people/accounts';
import { REPORT_REQUESTS, type ReportRequestRecord } from './records';
import { textsIn } from './texts';
import type { Order, WrittenReport } from './process';

const TYPES = {
  PDF: 'application/pdf',
  XLSX: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
};

/** Ten years of work take a while to write. A process of its own does it, and this one goes on answering everybody. */
const write = (store: Store, request: ReportRequestRecord, signal?: AbortSignal): Promise<WrittenReport> =>
  new Promise((resolve, reject) => {
    const file = fileURLToPath(new URL('./process.ts', import.meta.url));
    const writer = fork(file, { execArgv: ['--import', 'tsx'], serialization: 'advanced', signal });
    writer.once('message', (report) => resolve(report as WrittenReport)).once('error', reject);
    writer.once('exit', () => reject(new Error('The report was not written')));
    writer.send({ records: store.share(), request } satisfies Order);
  });

/** Mails a link to the file; without one, that it has to be asked for again. */
function deliver(store: Store, request: Stored<ReportRequestRecord>, report: WrittenReport | undefined): void {
  const { id, farmId, accountId, format, email, asked } = request;
  if (!store.get(REPORT_REQUESTS, id)) return; // taken back meanwhile
  const texts = textsIn(store.get(ACCOUNTS, accountId)?.locale);
  const farm = store.get(FARMS, farmId)!;
  const subject = `${texts(request.report.type)} · ${farm.name}`;
  store.atomic(() => {
    store.change(REPORT_REQUESTS, id, { written: asked });
    if (!report) return sendMail(store, { to: email, subject, text: texts('failed') });
    const filename = `${report.title} ${dayAt(farm.timeZone)}.${format.toLowerCase()}`;
    const file = store.add(FILES, { key: randomUUID(), filename, mimetype: TYPES[format] });
    store.writeContent(file.id, report.bytes);
    return sendMail(store, { to: email, subject, text: texts('ready'), link: `/files/${file.key}` });
  });
}

const IS_WAITING = { text: `${member('asked')} IS NOT ${member('written')}`, values: [] };

/** By accounts, how many reports had been written when they got their last one */
const served = new Map<string, number>();
let written = 0;

/** Of whoever has had none for longest: a hundred reports of one person keep nobody else waiting. */
function findNext(store: Store): Stored<ReportRequestRecord> | undefined {
  const waiting = store.search(REPORT_REQUESTS, IS_WAITING).map((id) => store.get(REPORT_REQUESTS, id)!);
  const getTurn = ({ accountId }: ReportRequestRecord) => served.get(accountId) ?? 0;
  return waiting.toSorted((a, b) => getTurn(a) - getTurn(b))[0];
}

/** Writes the reports that somebody waits for, one after the other. */
export async function writeReports(store: Store, stop?: AbortSignal): Promise<void> {
  for (let request = findNext(store); request; request = findNext(store)) {
    served.set(request.accountId, (written += 1));
    const report = await write(store, request, stop).catch((error: unknown) => {
      if (!stop?.aborted) console.error(error);
      return undefined;
    });
    if (stop?.aborted) return; // it is written after the next start
    deliver(store, request, report);
  }
}

const LOOK_EACH_MS = 500;
/** On a full disk each report is written in vain. */
const WAIT_AFTER_FAILURE_MS = 60_000;

/** Looks for reports to write as long as the server runs. */
export async function keepWritingReports(store: Store, stop: AbortSignal): Promise<void> {
  while (!stop.aborted) {
    const wait = await writeReports(store, stop).then(
      () => LOOK_EACH_MS,
      (error: unknown) => {
        console.error(error);
        return WAIT_AFTER_FAILURE_MS;
      },
    );
    await new Promise((resolve) => setTimeout(resolve, wait).unref());
  }
}
