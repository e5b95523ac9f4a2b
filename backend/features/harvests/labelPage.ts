import type { ServerResponse } from 'node:http';
import { html, sendPage } from '../../http/pages';
import type { Store } from '../../store/store';
import { FARMS } from '../farms';
import { categoryOf } from '../fields/categories';
import { findAnyField } from '../fields/fields';
import { HARVESTS } from './records';

/** The farm and the harvest that a label names; nothing for any other text. */
function readCode(code: string): unknown[] {
  try {
    const ids: unknown = JSON.parse(Buffer.from(decodeURIComponent(code), 'base64').toString());
    return Array.isArray(ids) ? ids : [];
  } catch {
    return [];
  }
}

/**
 * The page behind the code of a printed label, for whoever holds the crate. The ids in the code can be guessed: the page
 * tells what the label itself does, and nothing else.
 */
export function harvestPage(store: Store, response: ServerResponse, code = ''): void {
  const [farmId, harvestId] = readCode(code);
  const harvest = store.get(HARVESTS, String(harvestId));
  const farm = store.get(FARMS, harvest?.farmId);
  if (!harvest || !farm || farm.id !== farmId)
    return sendPage(
      response,
      'This harvest is gone',
      html`<p>The farm has deleted it since the label was printed.</p>`,
      404,
    );

  const { name, eppoCode } = categoryOf(harvest.categoryId);
  const [year, month, day] = harvest.date.split('-');
  const rows = {
    Farm: farm.name,
    Field: harvest.fieldIds.flatMap((id) => findAnyField(store, id)?.name ?? []).join(', '),
    Category: eppoCode ? `${name} (${eppoCode})` : name,
    Variety: harvest.variety,
    'Harvest date': farm.areaUnit === 'ACRES' ? `${month}/${day}/${year}` : `${day}.${month}.${year}`,
  };
  const cards = Object.entries(rows).map(
    ([key, value]) =>
      html`<div class="card">
        <small>${key}</small>
        <b>${value}</b>
      </div>`,
  );
  sendPage(response, 'Harvest', html`${cards}`);
}
