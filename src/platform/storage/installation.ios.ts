import { storage } from './storage';

export async function isInstalledAnew(): Promise<boolean> {
  if ((await storage.keys()).length > 0) return false;
  await storage.set('isInstalled', 'true');
  return true;
}
