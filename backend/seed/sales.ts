import { addDays, dayAt } from '../days';
import { HARVEST_BATCHES } from '../features/harvests/records';
import { CUSTOMERS } from '../features/sales/records';
import { addSale, endSale } from '../features/sales/sales';
import type { Store } from '../store/store';
import { addPicture } from './addPicture';
import { readAmount } from './harvests';
import type { People } from './people';
import { readTable } from '../tables';
import { lastTwo } from './lastTwo';

/** Name, country, city, zip, address, and what else is known of them */
const BUYERS = `
  Torgboden            | NO | Hamar         | 2317 | Strandgata 4    |
  Nes skule            | NO | Nes           | 2350 | Skulevegen 1    |
  Kaféen på brygga     | NO | Gjøvik        | 2815 | Bryggevegen 9   |
  Mjøsgrønt engros     | NO | Lillehammer   | 2609 | Lagervegen 22   | verified
  Sylteriet            | NO | Brumunddal    | 2380 | Nygata 17       |
  Gardsbutikken        | NO | Nes           | 2350 | Sundvegen 80    |
  Saft og sider        | NO | Ringsaker     | 2360 | Kirkevegen 31   | pictured
  Ferjekiosken         | NO | Gjøvik        |      |                 |
  Hotell Utsikten      | NO | Hamar         | 2321 | Åsvegen 2       |
  Obsthandel Kessel    | DE | Hamburg       |      | Großmarkt 14    |
  Frugtlageret         | DK | Frederikshavn | 9900 | Havnepladsen 6  |
  Grønsakbilen         | NO | Moelv         |      |                 | archived
`;

/** What they buy each year: day, who, what, how much, price, quality, and how it went on if it did not end there */
const SOLD = `
  02-11 | Mjøsgrønt engros  | Asterix    | 9000 kg        | 6.5 NOK  | 4 |
  06-26 | Torgboden         | Sonata     | 45 Crate       | 62 NOK   | 5 |
  06-29 | Kaféen på brygga  | Sonata     | 12 Crate       | 68 NOK   | 5 |
  07-01 | Gardsbutikken     | Korona     | 30 Crate       | 64 NOK   | 4 |
  07-02 | Sylteriet         | Sonata     | 900 kg         | 38 NOK   | 3 |
  07-03 | Nes skule         | Korona     | 10 Crate       | 60 NOK   | 4 |
  07-07 | Ferjekiosken      | Glen Ample | 40 Export tray | 41 NOK   | 5 |          | The ferry at six
  07-09 | Frugtlageret      | Glen Ample | 35 Export tray | 4.4 EUR  | 5 |
  07-10 | Grønsakbilen      | Glen Ample | 20 Export tray | 39 NOK   | 4 | returned | He came without cooling
  07-17 | Sylteriet         | Glen Ample | 250 kg         | 55 NOK   | 3 |
  07-23 | Grønsakbilen      | Euphoria   | 400            | 11 NOK   | 4 |
  07-25 | Torgboden         | Euphoria   | 360            | 12 NOK   | 5 |
  08-16 | Hotell Utsikten   | Euphoria   | 150            | 14 NOK   | 4 |
  08-18 | Gardsbutikken     | Euphoria   | 600            | 9 NOK    | 3 | canceled | Nobody fetched them
  09-05 | Obsthandel Kessel | Summerred  | 1800 kg        | 1.35 EUR | 4 |
  09-08 | Torgboden         | Opal       | 25 Crate       | 34 NOK   | 5 |
  09-09 | Nes skule         | Summerred  | 16 Crate       | 24 NOK   | 4 |
  09-10 | Hotell Utsikten   | Opal       | 8 Crate        | 38 NOK   | 5 |
  09-15 | Saft og sider     | Victoria   | 2 Pallet box   | 12 NOK   | 3 |
  09-16 | Mjøsgrønt engros  | Aroma      | 2400 kg        | 19 NOK   | 4 |
  09-24 | Frugtlageret      | Aroma      | 90 Crate       | 1.9 EUR  | 5 |
  10-02 | Saft og sider     | Aroma      | 4 Pallet box   | 8 NOK    | 2 |
  10-14 | Mjøsgrønt engros  | Asterix    | 12000 kg       | 5.2 NOK  | 4 |
`;

/** The same by days ago: potatoes are sold all winter, so that a new season begins with something to see. */
const SOLD_LATELY = `
  6 | Nes skule     | Asterix | 150 kg | 8 NOK   | 4 |
  2 | Gardsbutikken | Asterix | 400 kg | 7.5 NOK | 4 |
  0 | Torgboden     | Asterix | 250 kg | 9 NOK   | 5 |
`;

const ENDS = { returned: 'RETURNED', canceled: 'CANCELED' } as const;

/** Two seasons of sales out of what the farm has in storage, the oldest first */
export function addSales(store: Store, farmId: string, { manager }: People): void {
  const customerIds = new Map<string, string>();
  for (const [name, country, city, zip, address, mark] of readTable(BUYERS)) {
    const customer = { farmId, name, country, city, zip, address, archived: mark === 'archived' };
    const { id } = store.add(CUSTOMERS, {
      ...customer,
      verified: mark === 'verified',
      ...(mark === 'pictured' && {
        imageId: addPicture(store, 'apples.jpg', { farmId, accountId: manager, for: 'customer' }),
      }),
    });
    customerIds.set(name, id);
  }

  const today = dayAt('Europe/Oslo');
  const context = { store, callerId: manager, origin: '' };
  const sales = [
    ...readTable(SOLD).flatMap(([day, ...sale]) => lastTwo(day, today).map((date) => [date, ...sale])),
    ...readTable(SOLD_LATELY).map(([daysAgo, ...sale]) => [addDays(today, -Number(daysAgo)), ...sale]),
  ];
  for (const [date, buyer, variety, amount, price, quality, end, comment] of sales.toSorted()) {
    const harvestBatchDateFrom = addDays(date, -300);
    const isThere = store
      .find(HARVEST_BATCHES, { farmId, variety })
      .some((batch) => batch.date >= harvestBatchDateFrom && batch.date <= date);
    if (!isThere) continue; // in the year before the first harvest, or nothing is left of the last one
    const [estimatedPrice, currency] = price.split(' ');
    const { id } = addSale(context, farmId, {
      date,
      customerId: customerIds.get(buyer)!,
      variety,
      ...readAmount(store, farmId, amount),
      estimatedPrice: Number(estimatedPrice),
      currency,
      quality: Number(quality),
      comment,
      batchAllocation: 'FIRST_IN_FIRST_OUT',
      harvestBatchDateFrom,
    });
    if (end) endSale(context, farmId, id, ENDS[end as keyof typeof ENDS]);
  }
}
