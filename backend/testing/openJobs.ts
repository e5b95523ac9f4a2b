import { EQUIPMENT } from '../features/equipment';
import { FARMS } from '../features/farms';
import { categoryId } from '../features/fields/categories';
import { FIELDS } from '../features/fields/fields';
import { JOBS } from '../features/jobs/records';
import { PRODUCTS, TREATMENTS } from '../features/products/records';
import type { JobInput } from '../schema/types';
import type { Store } from '../store/store';
import { openBackend } from './openBackend';

const JOB = `id jobType jobStatus dueDate startDate completedDate customDuration author { id } assignedAccount { assignedAccountId }
  fields { id name areaSize varieties { name } } treatments { id amount unit originalProduct { name } originalTreatment { id } }
  equipment { id equipmentId name rate { value } } jobCauses { name } notes { note } harvestJobType { totalWeight totalHarvestItems }
  multiLocationJobType { name jobPoints { id completed comment field { name } images { id } } }
  sowPlant { newFieldType varieties { name sowDate } }
  jobConsumption { useFixedUnits(units: { weight: KILOGRAM, volume: LITER }) { products { product { id name } amount } water { amount } } }`;

const change = (name: string, inputName: string, inputType: string) =>
  `mutation ($farm: ID!, $id: ID!, $input: ${inputType}) { job: ${name}(locationId: $farm, jobId: $id, ${inputName}: $input) { ${JOB} } }`;

const create = (name: string, inputName: string) =>
  `mutation ($farm: ID!, $input: JobInput!) { job: ${name}(locationId: $farm, ${inputName}: $input) { ${JOB} } }`;

const act = (name: string) =>
  `mutation ($farm: ID!, $id: ID!) { job: ${name}(locationId: $farm, jobId: $id) { ${JOB} } }`;

/** The demo farm as one person works with its jobs, by the names of the operations. */
export function openJobs(person?: string, store?: Store) {
  const backend = openBackend(person, store);
  const farm = backend.store.find(FARMS)[0].id;
  const ask = async (source: string, variables: object) => (await backend.ask(source, { farm, ...variables })).job;
  const named = (kind: typeof FIELDS | typeof PRODUCTS | typeof EQUIPMENT, name: string) =>
    backend.store.first(kind as typeof FIELDS, { farmId: farm, name })!.id;

  return {
    ...backend,
    farm,
    me: backend.context.callerId,
    field: (name: string) => named(FIELDS, name),
    machine: (name: string) => named(EQUIPMENT, name),
    /** The registered use of one of the farm's products for a crop. */
    treatment: (product: string, crop: string) =>
      backend.store.first(TREATMENTS, { productId: named(PRODUCTS, product), categoryId: categoryId('GLOBAL', crop) })!
        .id,
    stored: (id: string) => backend.store.get(JOBS, id),

    job: (id: string) => ask(`query ($farm: ID!, $id: ID!) { job(locationId: $farm, id: $id) { ${JOB} } }`, { id }),
    createJob: (input: JobInput) => ask(create('createJob', 'data'), { input }),
    saveDraft: (input: JobInput) => ask(create('saveDraft', 'data'), { input }),
    recommendJob: (input: JobInput) => ask(create('recommendJob', 'input'), { input }),
    updateJob: (id: string, input: object) => ask(change('updateJob', 'input', 'JobUpdateInput!'), { id, input }),
    acceptJob: (id: string, input?: object) =>
      ask(change('acceptJob', 'acceptJobInput', 'AcceptJobInput'), { id, input }),
    editCompletedDate: (id: string, input: string) =>
      ask(change('editCompletedDate', 'completedDate', 'String!'), { id, input }),
    declineJob: (id: string) => ask(act('cancelNotStartedJob'), { id }),
    deleteJob: (id: string) => ask(act('deleteJob'), { id }),
    finishJob: (id: string) => ask(act('finishRunWithoutRefill'), { id }),
  };
}
