import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import Database from 'better-sqlite3';

/** Two servers would refuse each other's changes, and one that starts over would leave the other writing into nothing. */
export class FolderInUse extends Error {}

/** A server that is just ending may still hold the folder. */
const PATIENCE_MS = 1000;

/**
 * Keeps a folder for this process, until it ends in whatever way or calls the answer. Nothing is written: a full disk is no
 * hindrance.
 */
export function holdFolder(folder: string): () => void {
  mkdirSync(folder, { recursive: true });
  const lock = new Database(join(folder, 'in-use.lock'), { timeout: PATIENCE_MS });
  try {
    lock.exec('BEGIN EXCLUSIVE');
  } catch (error) {
    lock.close();
    throw (error as { code?: string }).code === 'SQLITE_BUSY' ? new FolderInUse(`${folder} is in use`) : error;
  }
  return () => void lock.close();
}
