import type { IncomingMessage } from 'node:http';

/** What the browser asks for, for somebody whose account has no language yet */
export const languageOf = ({ headers }: Pick<IncomingMessage, 'headers'>): string | undefined =>
  headers['accept-language']?.slice(0, 2).toLowerCase();

/**
 * The address under which a browser or phone has reached this server. Only this machine can connect to it, so a proxy
 * here tells what it was asked by. No page can set these headers where it sends a browser: whoever makes them up
 * misleads himself alone.
 */
export function originOf({ headers }: Pick<IncomingMessage, 'headers'>): string {
  const told = (name: string) => headers[name]?.toString().split(',')[0].trim(); // the first of several proxies
  return `${told('x-forwarded-proto') || 'http'}://${told('x-forwarded-host') || headers.host}`;
}

/** Names that lead to no other machine, and numbers, which nobody can let lead elsewhere */
const SAFE_HOST = /^((.+\.)?localhost|[\d.]+|\[.+\])$/i;

/**
 * Whether a browser has come here by the name of somebody else's website: its owner can let that name lead to this machine, and
 * his page would be taken for the app's own. Whoever comes through a proxy has asked for another port, or for none.
 */
export function isMisled({ headers, socket }: Pick<IncomingMessage, 'headers' | 'socket'>): boolean {
  const [, name, port = '80'] = /^(.*?)(?::(\d+))?$/.exec(headers.host ?? '')!;
  return Number(port) === socket.localPort && !SAFE_HOST.test(name);
}
