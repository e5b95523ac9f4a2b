import { expect, test, vi } from 'vitest';
import { leaveOldBuild } from '.';

test.each([
  ['a newer build', 200, '<script src="/new.js">', 1],
  ['the same build', 200, '<script src="/old.js">', 0],
  ["a proxy's word for a server that is down", 502, '<h1>502 Bad Gateway</h1>', 0],
])('"Retry" finds %s', async (_, status, page, restarts) => {
  const addresses = ['/old.js', 'https://proxy.example/count.js'];
  document.body.innerHTML = addresses.map((src) => `<script type="later" src="${src}"></script>`).join('');
  vi.stubGlobal('fetch', async () => new Response(page, { status }));
  const reload = vi.spyOn(location, 'reload').mockReset().mockReturnValue();
  await leaveOldBuild();
  expect(reload).toHaveBeenCalledTimes(restarts);
});
