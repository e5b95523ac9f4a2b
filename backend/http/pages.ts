import type { IncomingMessage, ServerResponse } from 'node:http';

/** A piece of HTML that is safe to send. */
class Html {
  constructor(readonly text: string) {}
}

/** Writes HTML; every value that is not HTML itself is escaped. */
export function html(parts: TemplateStringsArray, ...values: unknown[]): Html {
  const write = (value: unknown): string => {
    if (value instanceof Html) return value.text;
    if (Array.isArray(value)) return value.map(write).join('');
    return String(value ?? '').replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);
  };
  return new Html(String.raw({ raw: parts }, ...values.map(write)));
}

const STYLE = `
  * { box-sizing: border-box }
  body { margin: 0; min-height: 100vh; background: #faf6f4; color: #2b2320; font: 16px/1.45 system-ui, sans-serif }
  main { max-width: 430px; margin: 0 auto; padding: 32px 20px }
  h1 { margin: 0 0 4px; font-size: 26px }
  p { margin: 0 0 20px; color: #6f625d }
  a { color: #ca5028 }
  .card { display: block; width: 100%; margin: 0 0 10px; padding: 14px 16px; border: 0; border-radius: 14px;
    background: #fff; box-shadow: 0 1px 3px #2b232020; color: inherit; font: inherit; text-align: left }
  button.card { cursor: pointer }
  button.card:hover, button.card:focus-visible { outline: 2px solid #ca5028 }
  .card b, .card small, .card a { display: block }
  .person { padding: 10px 14px; line-height: 1.35; display: flex; align-items: center; gap: 14px }
  .person i { flex: none; width: 42px; border-radius: 50%; background: #ca50281f; color: #ca5028;
    font: 600 18px/42px system-ui, sans-serif; text-align: center }
  .card small { color: #6f625d; font-size: 14px }
  .row { display: flex; gap: 10px; margin: 20px 0 }
  input { flex: 1; min-width: 0; padding: 13px 16px; border: 1px solid #ddd0ca; border-radius: 14px; font: inherit }
  .row button { padding: 13px 18px; border: 0; border-radius: 14px; background: #ca5028; color: #fff; font: inherit; cursor: pointer }
`;

/** A page is for people. Any website that they have open could ask for it as well, and is not shown what it says. */
export function sendPage(response: ServerResponse, title: string, content: Html, status = 200): void {
  response.removeHeader('access-control-allow-origin');
  const page = html`<!doctype html>
    <html lang="en">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width, initial-scale=1" />
      <title>${title}</title>
      <style>
        ${new Html(STYLE)}
      </style>
      <main>
        <h1>${title}</h1>
        ${content}
      </main>
    </html>`;
  response.writeHead(status, { 'content-type': 'text/html; charset=utf-8' }).end(page.text);
}

export function sendJson(response: ServerResponse, value: unknown, status = 200): void {
  response.writeHead(status, { 'content-type': 'application/json' }).end(JSON.stringify(value));
}

async function readText(request: IncomingMessage): Promise<string> {
  let body = '';
  for await (const part of request.setEncoding('utf8')) body += part;
  return body;
}

/** Characters. People type addresses and codes into the forms here. */
const LONGEST_FORM = 10_000;

export const readForm = async (request: IncomingMessage) =>
  new URLSearchParams((await readText(request)).slice(0, LONGEST_FORM));

/** Nothing where the body is no JSON. */
export async function readJson(request: IncomingMessage): Promise<unknown> {
  const text = await readText(request);
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}
