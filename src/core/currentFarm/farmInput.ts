import type * as Api from '../graphql/api';

const OPTIONAL_TEXTS = ['businessName', 'orgNumber', 'address', 'zip', 'city', 'vatNumber', 'currency'] as const;

/** What a farm's form sends: fields that were left empty are not sent. */
export function normalizeInput(values: Api.LocationInput): Api.LocationInput {
  const { name, country, areaUnit, seasonCutoffDate, timeZone, hideProductInventoryPopup, productionMethods } = values;
  const input: Api.LocationInput = { name, country, areaUnit, seasonCutoffDate, timeZone, hideProductInventoryPopup };
  for (const key of OPTIONAL_TEXTS) if (values[key]) input[key] = values[key];
  if (productionMethods?.length) input.productionMethods = productionMethods;
  return input;
}

/**
 * The same for a farm that exists already: the server keeps what is not sent, so a field that the user emptied is sent
 * as empty.
 */
export function normalizeUpdate(farm: Api.LocationFragment, values: Api.LocationInput): Api.LocationInput {
  const input = normalizeInput(values);
  for (const key of OPTIONAL_TEXTS) if (key in values && farm[key] && !values[key]) input[key] = null;
  if (values.productionMethods?.length === 0 && farm.productionMethods?.length) input.productionMethods = [];
  return input;
}
