import { makeQueue } from '@/lib/queue';
import { getSteadyTime } from '@/lib/steadyClock';
import { noop } from '@/lib/values';
import { crashReports } from '@/platform/crashReports';
import type { Place } from '@/platform/position';
import { isGuess } from '@/platform/position/isGuess';
import { API_HOST } from '@/platform/settings';
import { tokenRefreshingFetch, type TokenSource } from '../graphql/tokenRefreshingFetch';
import {
  IN_MEMORY,
  openTrackDatabase,
  type JobData,
  type StoredPoint,
  type StoredRun,
  type TrackDatabase,
} from './trackDatabase';

/** Milliseconds between two positions of a running job */
export const TRACK_INTERVAL = 2000;
/** A weak signal gets this many through in one go: some 50 kB. */
const PORTION = 500;
const LONGEST_UPLOAD_MS = 60_000;
/** Until the signal is back */
const TRY_AGAIN_MS = 10_000;
/** HTTP's "Gone": nobody will ever want these points. */
const RUN_IS_DELETED = 410;
/** Sent again they would fare no better: they wait for the next start of the app, and perhaps for a newer one. */
const LASTING = [400, 403, 404];
class LastingError extends Error {}

const isSame = (a: JobData, b: JobData) => a.locationId === b.locationId && a.jobId === b.jobId && a.runId === b.runId;

const isPlace = ({ timestamp, latitude, longitude }: Place) => [timestamp, latitude, longitude].every(Number.isFinite);

/** Keeps the track of the running job on the device until the server has it. */
export class TrackRecorder {
  private opening: Promise<TrackDatabase> | undefined;
  private leaving: Promise<void> | undefined;
  /** Another tab of the browser has asked for the database. It gets it once nobody records or reads here. */
  private isWanted = false;
  private isBehind = false;
  private isRecording = false;
  private readers = 0;
  /** Closed, it would be lost. */
  private isInMemory = false;
  private jobData: JobData | null = null;
  /** Bound since the database was opened: whoever did it may still record. */
  isBound = false;
  /** Whether the last position was too rough to be kept; undefined while a run waits for its first one */
  isGuessing: boolean | undefined = false;
  /** How many have got through since the app has started: a weak signal takes its time, and none takes for ever. */
  sentPortions = 0;
  private lastSyncAt: number | null = null;
  private nextTry: ReturnType<typeof setTimeout> | undefined;
  private ignoreCoordsBefore: number | null = null;
  private unreadLocations: Place[] = [];
  private request: typeof fetch;
  /** One upload at a time; whatever empties the tables waits for it. */
  private inTurn = makeQueue();

  constructor(
    private tokens: TokenSource,
    private config = { syncThreshold: 60_000 },
    private worstAccuracyM = Infinity,
  ) {
    this.request = tokenRefreshingFetch(tokens);
  }

  /** Every method waits for it. Opened when first needed; a failed attempt is not kept. */
  private open(broken?: TrackDatabase): Promise<TrackDatabase> {
    const leaveWhenWanted = () => {
      this.isWanted = true;
      this.leaveIfWanted();
    };
    const open = async () => {
      await this.leaving;
      await broken?.close().catch(noop);
      const database = await openTrackDatabase(leaveWhenWanted).catch((error: unknown) => {
        if (!broken) throw error;
        this.isInMemory = true;
        return openTrackDatabase(noop, IN_MEMORY); // the file waits for the next start of the app
      });
      const last = (await database.readRuns()).at(-1) ?? null;
      const present = this.isBound ? this.jobData : null;
      // What has broken may have come back empty, while the run goes on.
      if (present && !(last && isSame(last, present))) await database.bind(present);
      else this.jobData = last;
      return database;
    };
    return (this.opening ??= open().catch((error: unknown) => {
      this.opening = undefined;
      throw error;
    }));
  }

  /**
   * Does something with the database. One that breaks while it is open, as a browser's can, is opened anew, and the work
   * is done once more. Whatever can still be read in it stays.
   */
  private async use<Result>(work: (database: TrackDatabase) => Promise<Result>): Promise<Result> {
    this.readers += 1;
    try {
      const opening = this.open();
      const database = await opening;
      try {
        return await work(database);
      } catch (error) {
        crashReports.recordError(error, 'TrackRecorder.database');
        if (this.opening === opening) this.opening = undefined; // else somebody else has met it, too
        return await work(await this.open(database));
      }
    } finally {
      this.readers -= 1;
      this.leaveIfWanted();
    }
  }

  private leaveIfWanted(): void {
    const { opening } = this;
    const isWanted = this.isWanted || (this.isBehind && !this.isRecording);
    if (!isWanted || !opening || this.isRecordingInFront() || this.readers > 0 || this.isInMemory) return;
    this.isWanted = false;
    this.opening = undefined;
    this.isBound = this.isRecording; // in front again, it goes on with its run
    this.leaving = opening.then(({ leave }) => leave()).catch(noop);
  }

  /** A browser gives no positions to a tab behind. */
  private isRecordingInFront = (): boolean => this.isRecording && !this.isBehind;

  /**
   * A tablet lets a tab sleep that lies behind: it would answer none that wants the database. One that records leaves it once:
   * where positions come behind, too, it would open it anew for each.
   */
  setBehind(isBehind: boolean): void {
    this.isBehind = isBehind;
    if (isBehind && this.isRecording) this.isWanted = true;
    this.leaveIfWanted();
  }

  /** False while another tab of the browser records: it has the database. */
  canRecord = (): Promise<boolean> => this.use(async () => true).catch(() => false);

  /** Positions from before this moment are dropped, and all of them while there is none: nobody records then. */
  setIgnoreBefore(time: number | null): void {
    this.ignoreCoordsBefore = time;
    if (time !== null) return;
    this.isRecording = false;
    if (!this.opening) this.isBound = false; // left to another tab meanwhile
    this.leaveIfWanted();
  }

  shouldIgnoreLocation = (place: Place): boolean =>
    this.ignoreCoordsBefore === null ||
    place.timestamp < this.ignoreCoordsBefore ||
    !isPlace(place) ||
    isGuess(place, this.worstAccuracyM);

  async storeLocation(places: readonly Place[]): Promise<void> {
    this.isGuessing = places.length > 0 && isGuess(places.at(-1)!, this.worstAccuracyM);
    const kept = places.filter((place) => !this.shouldIgnoreLocation(place));
    if (kept.length === 0) return;
    await this.use((database) => database.addPoints(kept));
    this.unreadLocations.push(...kept);
    if (this.lastSyncAt === null || getSteadyTime() - this.lastSyncAt > this.config.syncThreshold)
      await this.syncCoords();
  }

  /** From now on points belong to this run. Those of an earlier one stay until the server has them. */
  async setJobData(locationId: string, jobId: string, runId: string): Promise<void> {
    this.isBound = true;
    const jobData = { locationId, jobId, runId };
    await this.use(async (database) => {
      this.isRecording = true;
      const goesOn = this.jobData && isSame(this.jobData, jobData);
      await database.bind(jobData); // also one that goes on: what was paused may just be on its way out of the database
      this.jobData = jobData;
      this.isGuessing = undefined;
      if (!goesOn) this.unreadLocations = [];
    });
  }

  /** The run that the device holds, also from before a restart. */
  async getJobData(): Promise<JobData | null> {
    return (await this.canRecord()) ? this.jobData : null;
  }

  /** Sends what the server lacks. False when points had to stay. It never fails. */
  syncCoords(): Promise<boolean> {
    return this.inTurn(() =>
      this.use((database) => this.sendAll(database)).catch((error: unknown) => this.report(error, 'syncCoords')),
    );
  }

  /**
   * Sends what the server lacks and then removes it here. False when points had to stay for want of a signal. It never
   * fails: where the device can't be read, what lies there waits for the next start of the app, and no job for that.
   */
  flushCoords(): Promise<boolean> {
    return this.inTurn(async () => {
      if (!(await this.canRecord())) return true;
      const flush = async (database: TrackDatabase) => {
        if (!(await this.sendAll(database))) return false;
        await database.removeSent(this.isBound);
        this.jobData = (await database.readRuns()).at(-1) ?? null;
        return true;
      };
      return this.use(flush).catch((error: unknown) => !this.report(error, 'flushCoords'));
    });
  }

  /** The server has got to know of a run that was started without a signal: now its points can go there. */
  async nameRun(jobData: JobData): Promise<void> {
    try {
      await this.use((database) => database.name(jobData));
    } finally {
      // Also where another tab has the database, and names it there. Not before: the run may be on its way into it.
      if (this.jobData?.jobId === jobData.jobId && !this.jobData.runId) this.jobData = jobData;
    }
  }

  /** For a start that the server has refused: what was recorded since belongs nowhere. */
  async dropUnknownRun(jobId: string): Promise<void> {
    await this.inTurn(() => this.use((database) => database.removeUnknown(jobId))).catch(noop);
    if (this.jobData?.jobId === jobId && this.jobData.runId === '') this.jobData = null;
  }

  /** Removes everything, unsent points included. */
  async reset(): Promise<void> {
    await this.inTurn(async () => {
      await this.use((database) => database.removeAll());
      this.jobData = null;
      this.isBound = false;
    });
  }

  /** What the device still has of the way that was driven on this job, also from before a restart */
  async getWay(jobId: string): Promise<StoredPoint[]> {
    if ((await this.getJobData())?.jobId !== jobId) return [];
    return this.use((database) => database.readPresent());
  }

  /** Positions stored since the last call */
  getUnreadLocations(): Place[] {
    const locations = this.unreadLocations;
    this.unreadLocations = [];
    return locations;
  }

  clearUnreadLocations(): void {
    this.unreadLocations = [];
  }

  private async sendAll(database: TrackDatabase): Promise<boolean> {
    const runs = await database.readRuns();
    if (runs.length === 0) return true;
    if (this.tokens.getAccessToken()) this.lastSyncAt = getSteadyTime();
    const last = await database.findLast(); // a run that goes on brings more all the time
    let areAllSent = true;
    for (const run of runs) areAllSent = (await this.sendRun(database, run, last)) && areAllSent;
    return areAllSent;
  }

  /** Each portion is marked as sent by itself: what has got through never goes again. */
  private async sendRun(database: TrackDatabase, run: StoredRun, end: number): Promise<boolean> {
    if (!run.runId) return false;
    for (;;) {
      if (this.isWanted && !this.isRecordingInFront()) return false; // the other tab sends the rest
      const points = await database.readUnsent(run, end, PORTION);
      const last = points.at(-1);
      if (!last) return true;
      if (!this.tokens.getAccessToken()) return false;
      try {
        await this.send(run, points);
      } catch (error) {
        if (!this.nextTry) this.report(error, 'syncCoords'); // hours in a dead spot are one failure
        if (!(error instanceof LastingError)) this.tryAgain();
        return false;
      }
      this.stopTrying();
      await database.markSent(run, last);
      this.sentPortions += 1;
    }
  }

  /** A tab that records and lies behind has left the database: it doesn't take it back for that, and may sleep with it. */
  private tryAgain(): void {
    clearTimeout(this.nextTry);
    const send = () => (this.isRecording && this.isBehind ? this.tryAgain() : void this.syncCoords());
    this.nextTry = setTimeout(send, TRY_AGAIN_MS);
  }

  private stopTrying(): void {
    clearTimeout(this.nextTry);
    this.nextTry = undefined;
  }

  private async send({ locationId, runId }: JobData, points: StoredPoint[]): Promise<void> {
    const limit = new AbortController();
    const timer = setTimeout(() => limit.abort(), LONGEST_UPLOAD_MS);
    const body = points.map(({ timestamp, moment, latitude, longitude, speed, heading }) => ({
      logDate: timestamp,
      moment: moment ?? undefined,
      position: { x: longitude, y: latitude },
      speed,
      heading,
    }));
    // With its own time the phone tells whether its clock is wrong: it may not have known when a point was driven.
    const address = `${API_HOST}/locations/${locationId}/logrunraw/${runId}?phoneTime=${getSteadyTime()}`;
    const response = await this.request(address, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', authorization: `Bearer ${this.tokens.getAccessToken()}` },
      body: JSON.stringify(body),
      signal: limit.signal,
    }).finally(() => clearTimeout(timer));
    // A Wi-Fi with a page of its own, or a server that doesn't know the address, answers every request like that.
    const isPage = response.headers.get('content-type')?.startsWith('text/html');
    if (response.status === RUN_IS_DELETED) return;
    if (response.ok && !isPage) return;
    const message = `Sync failed with status ${response.statusText}`;
    throw !isPage && LASTING.includes(response.status) ? new LastingError(message) : new Error(message);
  }

  private report(error: unknown, step: string): false {
    crashReports.recordError(error, `TrackRecorder.${step}`);
    return false;
  }
}
