import readSheet from 'read-excel-file/node';
import { expect, test } from 'vitest';
import { AREA_UNITS } from '../../../src/lib/units';
import { dayAt } from '../../days';
import { MAILS } from '../../outbox';
import type { ProductUnitEnum } from '../../schema/types';
import type { Store } from '../../store/store';
import { openJobs } from '../../testing/openJobs';
import { EQUIPMENT } from '../equipment';
import { FARMS } from '../farms';
import { FIELDS } from '../fields/fields';
import { FILES } from '../files';
import { sumHarvests } from '../harvests/harvests';
import { HARVESTS } from '../harvests/records';
import { VALVES, ZONES } from '../irrigation/records';
import { JOBS } from '../jobs/records';
import { ACCOUNTS } from '../people/accounts';
import { PRODUCTS, TREATMENTS } from '../products/records';
import { composeReport } from './compose';
import { REPORT_REQUESTS, type AskedReport } from './records';
import type { Cell } from './table';
import { writeReports } from './writer';
import { writeCell } from './write';
import { writeXlsx } from './xlsx';

const year = Number(dayAt('Europe/Oslo').slice(0, 4)) - 1; // all of it is over
const YEAR = { dateFrom: `${year - 1}-12-31T23:00:00Z`, dateTo: `${year}-12-31T22:59:59.999Z` };
const TYPES = {
  Spray: 'SprayReportInput',
  Fertilizer: 'FertilizerReportInput',
  Harvest: 'HarvestReportInput',
  ProductInventory: 'ProductInventoryReportInput',
};

const REPORTS = {
  Spray: 'SPRAYING',
  Fertilizer: 'FERTILIZER',
  Harvest: 'YIELD',
  ProductInventory: 'PRODUCT_INVENTORY',
};

function openReports(person?: string, shared?: Store) {
  const jobs = openJobs(person, shared);
  const { store, farm, me } = jobs;
  const ask = (source: string, variables: object) => jobs.ask(source, { farm, ...variables });
  return {
    ...jobs,
    ask,
    request: (what: keyof typeof TYPES, input: object = {}, { format = 'XLSX', email = 'office@farm.example' } = {}) =>
      ask(
        `mutation ($farm: ID!, $format: ReportFormat!, $email: Email!, $input: ${TYPES[what]}!) {
          request${what}ReportEmail(locationId: $farm, format: $format, email: $email, input: $input)
        }`,
        { format, email, input: { ...YEAR, ...input } },
      ),
    /** The tables of a report as they would be written now: by their titles, the texts of each line */
    compose(what: keyof typeof TYPES, input?: object) {
      const report = { type: REPORTS[what], input: { ...YEAR, ...input } } as AskedReport;
      const request = { farmId: farm, accountId: me, format: 'PDF' as const, email: '', asked: '', report };
      const written = composeReport(store, request);
      return written.tables.map(({ columns, rows }) => {
        const titles = columns.flatMap((column) => column.titles);
        const write = (cell: Cell) => writeCell(cell, { ...written, isMonthFirst: false }).replaceAll('\u00a0', ' ');
        return rows.map((row) => Object.fromEntries(row.flat().map((cell, index) => [titles[index], write(cell)])));
      });
    },
    /** What the newest mail leads to */
    async receive() {
      await writeReports(store);
      const mail = store.find(MAILS).at(-1)!;
      const file = store.first(FILES, { key: mail.link?.split('/').at(-1) });
      return { ...mail, file, content: file && store.readContent(file.id)! };
    },
  };
}

/** Two products on two fields, to be sprayed on 4 May by somebody with a certificate */
async function openSprayed() {
  const reports = openReports('manager');
  const { store, farm, me, ask, field, machine } = reports;
  const sizes = { 'Eplehagen øst': 32_000, 'Eplehagen vest': 18_000 };
  for (const [name, areaSize] of Object.entries(sizes))
    store.change(FIELDS, field(name), { areaSize, registrationNumber: `NO-${areaSize}` });
  store.change(FARMS, farm, { areaUnit: 'HECTARE' });
  store.change(ACCOUNTS, me, { plantProtectionCertificate: { id: me, registrationNumber: 'PP-1' } });
  const equipmentId = machine('Mist blower, orchard');
  store.change(EQUIPMENT, equipmentId, { registrationNumber: 'M-7' });

  const buy = async (name: string, amount: number, packageUnit: 'LITER' | 'KILOGRAM') => {
    const productSpec = { registrationNumber: `R-${name}` };
    const { id } = store.add(PRODUCTS, { farmId: farm, name, type: 'FUNGICIDE', productSpec, ingredients: [] });
    const unit: ProductUnitEnum = `${packageUnit}_PER_HECTARE`;
    const use = { farmId: farm, productId: id, amount, unit, withholdingPeriod: 21 };
    const { id: originalTreatmentId } = store.add(TREATMENTS, use);
    const purchase = { date: '2020-03-01T08:00:00Z', packageSize: 10, packagePrice: 100, packagesNumber: 1 };
    await ask(
      `mutation ($farm: ID!, $id: ID!, $input: ProductInventoryPurchaseInput!) {
        createProductInventoryPurchase(locationId: $farm, productId: $id, input: $input) { id }
      }`,
      { id, input: { ...purchase, packageUnit, currency: 'NOK' } },
    );
    return { originalTreatmentId, amount, unit };
  };
  const job = await reports.createJob({
    jobType: 'SPRAYING',
    dueDate: '2020-05-04',
    fields: Object.keys(sizes).map(field),
    treatments: [await buy('Oil', 1.5, 'LITER'), await buy('Salt', 0.4, 'KILOGRAM')],
    equipment: { equipmentId },
  });
  return { ...reports, job };
}

const ON_THE_DAY = { dateFrom: '2020-05-03T22:00:00Z', dateTo: '2020-05-04T21:59:59.999Z' };

test('what was sprayed is what the stock lost, whatever is renamed or deleted afterwards', async () => {
  const { compose, job, store, finishJob, editCompletedDate, me, ask, field } = await openSprayed();
  expect(compose('Spray', ON_THE_DAY)).toEqual([[]]); // planned work is none yet
  await finishJob(job.id);
  await editCompletedDate(job.id, '2020-05-04T10:00:00Z');
  const [lines] = compose('Spray', ON_THE_DAY);
  expect(lines.map((line) => [line.Field, line.Product, line['Treated area'], line['Total amount']])).toEqual([
    ['Eplehagen øst', 'Oil', '3.2 ha', '4.8 l'],
    ['Eplehagen øst', 'Salt', '3.2 ha', '1.28 kg'],
    ['Eplehagen vest', 'Oil', '1.8 ha', '2.7 l'],
    ['Eplehagen vest', 'Salt', '1.8 ha', '0.72 kg'],
  ]);
  expect(lines.map(({ Water }) => Water)).toEqual(['1 600 l', '', '900 l', '']); // who adds it up counts each tank once
  expect(lines[0]).toMatchObject({
    "Field's register number": 'NO-32000',
    "Product's register number": 'R-Oil',
    "Machine's register number": 'M-7',
    Rate: '1.5 l/ha',
    Crop: 'Apple',
    'EPPO code': 'MABSD',
    'Days until harvest': '21',
    Certificate: 'PP-1',
  });
  store.change(ACCOUNTS, me, { locale: 'bg' });
  expect(compose('Spray', ON_THE_DAY)[0][1]).toMatchObject({ Доза: '0,4 кг/ха', 'Общо количество': '1,28 кг' });
  store.change(ACCOUNTS, me, { locale: 'en' });
  const ofOne = compose('Spray', { ...ON_THE_DAY, fields: [field('Eplehagen vest')] });
  expect(ofOne).toEqual([lines.slice(2)]);
  const used = compose('ProductInventory', ON_THE_DAY)[0].filter(({ Product }) => ['Oil', 'Salt'].includes(Product));
  expect(used.map(({ Used }) => Used)).toEqual(['7.5 l', '2 kg']);
  expect(used[0].Value).toMatch(/^\d+\.\d\d NOK$/);

  const oil = store.first(PRODUCTS, { name: 'Oil' })!;
  store.change(PRODUCTS, oil.id, { name: 'Finest oil', productSpec: { registrationNumber: 'R-2' } });
  store.change(ACCOUNTS, me, { lastName: 'Married', plantProtectionCertificate: null });
  store.change(FIELDS, field('Eplehagen vest'), { varieties: [], registrationNumber: 'NO-2' });
  await ask('mutation ($farm: ID!, $id: ID!) { deleteField(locationId: $farm, id: $id) { id } }', {
    id: field('Eplehagen øst'),
  });
  expect(compose('Spray', ON_THE_DAY)).toEqual([lines]);
});

test('a report has what was done in its period, whenever that was planned', async () => {
  const { compose, createJob, finishJob, updateJob, field, store, me } = openReports('manager');
  store.change(ACCOUNTS, me, { firstName: null, lastName: null }); // the app calls him by his address
  const spray = async (dueDate: string, startDate: string, completedDate: string) => {
    const { id } = await createJob({ jobType: 'SPRAYING', dueDate, fields: [field('Eplehagen øst')] });
    await finishJob(id);
    await updateJob(id, { startDate, completedDate });
  };
  await spray('2020-02-27', '2020-03-01T00:30:00+01:00', '2020-03-01T02:15:00+01:00');
  await spray('2020-03-15', '2020-03-15T00:00:00+01:00', '2020-03-15T00:00:00+01:00'); // noted later, by its day
  await spray('2020-04-01', '2020-03-31T23:45:00+02:00', '2020-03-31T23:45:00+02:00'); // ticked off by hand
  await spray('2020-03-31', '2020-04-01T00:15:00+02:00', '2020-04-01T01:00:00+02:00');
  const march = {
    dateFrom: '2020-02-29T23:00:00Z',
    dateTo: '2020-03-31T21:59:59.999Z',
    fields: [field('Eplehagen øst')],
  };
  const lines = compose('Spray', march)[0];
  expect(lines.map(({ Begin, End, ...line }) => [Begin, End, line['Carried out by']])).toEqual([
    ['01.03.2020 00:30', '01.03.2020 02:15', 'manager@tillora.example'],
    ['15.03.2020', '', 'manager@tillora.example'],
    ['31.03.2020 23:45', '', 'manager@tillora.example'],
  ]);
});

test.each([
  [
    'HECTARE',
    'KILOGRAM_PER_HECTARE',
    { 'N (kg/ha)': 'N 12 kg/ha', 'Total amount': '60 kg', Temperature: '10 °C', Wind: '4 m/s', Rain: '12.7 mm' },
  ],
  ['HECTARE', 'CUBIC_METER_PER_HECTARE', { 'N (kg/ha)': 'N 12 000 kg/ha', 'Total amount': '60 m³' }],
  [
    'ACRES',
    'POUND_PER_ACRE',
    { 'N (lb/ac)': 'N 12 lb/ac', 'Total amount': '60 lb', Temperature: '50 °F', Wind: '8.9 mph', Rain: '0.5 in' },
  ],
] as const)('a field of two %s gets 30 %s, two fifths of it nitrogen', async (areaUnit, unit, expected) => {
  const { compose, createJob, finishJob, editCompletedDate, store, farm, field } = openReports('manager');
  store.change(FARMS, farm, { areaUnit });
  const fieldId = field('Eplehagen øst');
  store.change(FIELDS, fieldId, { areaSize: areaUnit === 'ACRES' ? 2 * AREA_UNITS.ACRES : 20_000 });
  const nitrogen = { id: store.newId(), name: 'N', amount: 400, unit: 'g/Kg', fertilizerElement: 'NITROGEN' as const };
  const { id: productId } = store.add(PRODUCTS, {
    farmId: farm,
    name: 'Feed',
    type: 'FERTILIZER',
    ingredients: [nitrogen],
  });
  const treatment = store.add(TREATMENTS, { farmId: farm, productId, amount: 30, unit });
  const job = await createJob({
    jobType: 'FERTILIZER',
    fields: [fieldId],
    treatments: [{ originalTreatmentId: treatment.id, amount: 30, unit }],
  });
  await finishJob(job.id);
  await editCompletedDate(job.id, `${year}-06-01T10:00:00Z`);
  store.change(JOBS, job.id, { weather: { temp: 283.15, windSpeed: 4, windDeg: 0, rain: 12.7 } });
  expect(compose('Fertilizer', { fields: [fieldId] })[0].find(({ Product }) => Product === 'Feed')).toMatchObject(
    expected,
  );
});

test('of a zone over two fields, a report tells what each of them got, also of a product for the crop of one', async () => {
  const reports = openReports('manager');
  const { compose, createJob, finishJob, editCompletedDate, updateJob, store, farm, field, treatment } = reports;
  const [large, small] = [field('Eplehagen øst'), field('Eplehagen vest')];
  const { varieties } = store.get(FIELDS, field('Jordbærbakken'))!;
  store.change(FIELDS, large, { areaSize: 30_000 });
  store.change(FIELDS, small, { areaSize: 10_000, varieties });
  const [zone] = store.find(ZONES, { farmId: farm });
  const covers = [large, small].map((fieldId, index) => ({ fieldId, share: [0.5, 1][index] }));
  store.change(ZONES, zone.id, { covers });
  store.change(VALVES, zone.valveId!, { flowRate: 10_000, flowRateUnit: 'LITER_PER_HOUR' });
  const use = (crop: string, amount: number) => ({
    originalTreatmentId: treatment('Calcium nitrate', crop),
    amount,
    unit: 'KILOGRAM_PER_HECTARE' as const,
  });
  const { id } = await createJob({
    jobType: 'IRRIGATE_FERTIGATE',
    treatments: [use('apple', 50)],
    jobIrrigationZones: [{ irrigationZoneId: zone.id, duration: 2 * 3600 }],
  });
  await finishJob(id);
  await editCompletedDate(id, '2020-07-10T10:00:00Z');
  const read = (...fields: string[]) => {
    const [lines] = compose('Fertilizer', {
      dateFrom: '2020-07-09T22:00:00Z',
      dateTo: '2020-07-10T21:59:59Z',
      fields,
    });
    return lines.map((line) => {
      expect([line.Begin, line.End]).toEqual(['', '10.07.2020']); // nobody has told the hour
      return [line['Treated area'], line['Total amount'], line.Water, line['N (kg/ha)']];
    });
  };
  expect(read(large, small)).toEqual([['25 daa', '125 kg', '20 000 l', 'N 7.75 kg/ha']]);
  expect(read(large)).toEqual([['15 daa', '75 kg', '12 000 l', 'N 7.75 kg/ha']]);
  expect(read(small)).toEqual([['10 daa', '50 kg', '8 000 l', 'N 7.75 kg/ha']]);

  await updateJob(id, { treatments: [use('apple', 50), use('strawberry', 100)] });
  const [apples, strawberries] = [['15 daa', '75 kg', '20 000 l', 'N 7.75 kg/ha'], ['10 daa', '100 kg', '', 'N 15.5 kg/ha']]; // prettier-ignore
  expect(read()).toEqual([apples, strawberries]);
  expect(read(small)).toEqual([strawberries.with(2, '8 000 l')]);
});

test('a year of the demo farm: what reports add up is what lists show', async () => {
  const { compose, context, farm, store } = openReports();
  const [harvests, sums] = compose('Harvest');
  const weigh = (lines: Record<string, string>[]) =>
    lines.reduce((sum, { Weight }) => sum + Number(Weight.replaceAll(' ', '').replace('kg', '')), 0);
  const { totalWeight } = sumHarvests(context, farm, { dateFrom: `${year}-01-01`, dateTo: `${year}-12-31` });
  expect(weigh(harvests)).toBeCloseTo(totalWeight, 1);
  expect(weigh(sums)).toBeCloseTo(totalWeight, 1);

  const [best] = compose('Harvest', { quality: [5] });
  expect(new Set(best.map(({ Quality }) => Quality))).toEqual(new Set(['5']));
  expect(compose('Harvest', { quality: [5, 4, 3, 2, 1] })[0]).toHaveLength(harvests.length); // also what nobody rated

  const renamed = store.first(FIELDS, { name: harvests[0].Field })!;
  store.change(FIELDS, renamed.id, { name: 'Behind the barn' });
  expect(compose('Harvest')[0]).toEqual(harvests);

  const [stock] = compose('ProductInventory');
  for (const line of stock) {
    const read = (title: string) => Number(line[title].replaceAll(/ |[a-z]/g, ''));
    const changes = read('Bought') - read('Used') - read('Disposed of') + read('Changed by recounts');
    expect(read('Stock at the beginning') + changes).toBeCloseTo(read('Stock at the end'), 2);
  }

  // 150 kg of 15.5 % nitrogen on each hectare, spread on fields and watered into a zone
  const fed = compose('Fertilizer')[0].filter(({ Product }) => Product === 'Calcium nitrate');
  expect(new Set(fed.map((line) => line['N (kg/ha)']))).toEqual(new Set(['N 23.25 kg/ha']));
  expect(fed.map((line) => line['Field or irrigation zone'])).toContain('Strawberries');

  store.change(ACCOUNTS, context.callerId, { locale: 'nn' });
  const [first] = compose('Fertilizer'); // a point would make tons of it
  expect(first[0]).toMatchObject({ Kultur: expect.any(String), 'Total mengde': expect.stringMatching(/^\d+,\d+ kg$/) });
  for (const { id, boxData } of store.find(HARVESTS, { farmId: farm }))
    if (boxData) store.change(HARVESTS, id, { boxData: { ...boxData, size: 1.125 } });
  const counted = compose('Harvest')[0].map((line) => line['Mengde som talt']);
  expect(counted.join()).toContain('× 1,125 kg');
  store.change(FARMS, farm, { areaUnit: 'ACRES' });
  expect(compose('Harvest')[0][0]).toMatchObject({ Vekt: expect.stringMatching(/ lb$/) });
});

// Written by processes that let all others go first: on a busy machine that takes its time.
test('a file is written once, and again for another address', { timeout: 300_000 }, async () => {
  const { request, receive, store, farm } = openReports();
  expect(await request('Harvest', {}, { email: ' office@farm.example ' })).toBeTruthy();
  expect(store.find(REPORT_REQUESTS)).toHaveLength(1); // answered before anything is written
  const { to, content, file } = await receive();
  expect([to, file!.filename]).toEqual(['office@farm.example', expect.stringMatching(/^Yield report .*\.xlsx$/)]);
  const [{ data: rows }] = await readSheet(content!);
  const first = rows.findIndex(([title]) => title === 'Day') + 1;
  expect(rows[first]).toEqual([
    expect.any(Date),
    ...Array(3).fill(expect.any(String)),
    expect.anything(),
    expect.any(Number),
    expect.any(Number),
  ]);

  const mails = store.find(MAILS).length;
  await writeReports(store);
  expect(store.find(MAILS)).toHaveLength(mails);

  const [{ id, ...held }] = store.find(REPORT_REQUESTS);
  store.change(REPORT_REQUESTS, id, { ...held, email: 'other@farm.example', asked: 'corrected' });
  await request('Spray', { dateFrom: '1999-01-01T00:00:00Z', dateTo: '1999-01-02T00:00:00Z' }, { format: 'PDF' });
  const empty = await receive();
  expect(
    store
      .find(MAILS)
      .slice(mails)
      .map(({ to: address }) => address),
  ).toEqual(['other@farm.example', to]);
  expect(empty.content!.subarray(0, 5).toString()).toBe('%PDF-');

  const report: AskedReport = { type: 'SPRAYING', input: YEAR };
  const lost = { farmId: farm, accountId: 'gone', format: 'PDF' as const, email: to, asked: 'lost', report };
  const many = { ...lost, email: 'many@farm.example' }; // he has left the farm meanwhile
  for (const asked of ['first', 'second']) store.add(REPORT_REQUESTS, { ...many, asked });
  store.add(REPORT_REQUESTS, { ...lost, accountId: store.find(REPORT_REQUESTS)[0].accountId });
  expect((await receive()).text).toContain('ask for it again');
  const receivers = store.find(MAILS).map(({ to: address }) => address);
  expect(receivers.slice(-3)).toEqual([many.email, to, many.email]); // whoever asks for many keeps nobody waiting
});

test('the names of thousands of fields fit into the cells of a sheet', async () => {
  const { store, farm, me, field } = openReports();
  const input = { ...YEAR, fields: Array(5000).fill(field('Eplehagen vest')) };
  const request = { farmId: farm, accountId: me, format: 'XLSX' as const, email: '', asked: '' };
  const [{ data: rows }] = await readSheet(
    Buffer.from(await writeXlsx(composeReport(store, { ...request, report: { type: 'YIELD', input } }))),
  );
  const first = rows.findIndex(([title]) => title === 'Fields');
  const names = rows.slice(first, first + 3).map(([, cell]) => String(cell));
  expect(Math.max(...names.map(({ length }) => length))).toBeLessThanOrEqual(32_767);
  expect(names.join(' ').split(', ')).toEqual(Array(5000).fill('Eplehagen vest'));
});

test('only who runs the farm gets reports', async () => {
  const { store } = openReports();
  for (const person of ['crew', 'advisor']) await expect(openReports(person, store).request('Spray')).rejects.toThrow();
});
