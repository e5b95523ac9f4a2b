import { GraphQLError, Kind, type GraphQLScalarTypeConfig, type ValueNode } from 'graphql';
import { isEmail } from '../src/lib/text';
import { badInput } from './errors';
import { UploadedFile } from './uploads';

const DAY = /^\d{4}-\d\d-\d\d$/;
const MOMENT = /^\d{4}-\d\d-\d\dT\d\d:\d\d(:\d\d(\.\d+)?)?(Z|[+-]\d\d:?\d\d)?$/;

/** What the schema promises about its own scalars. Answers are sent as they are stored. */
export const scalars = {
  Date: textScalar('a day such as 2024-05-06', (text) => (isDay(text) ? text : undefined)),
  DateTime: textScalar('a moment such as 2024-05-06T07:08:09Z', (text) => {
    if (!MOMENT.test(text) || !isDay(text.slice(0, 10))) return undefined;
    const moment = /(Z|[+-]\d\d:?\d\d)$/.test(text) ? text : `${text}Z`;
    return isMoment(moment) ? new Date(moment).toISOString().replace('.000Z', 'Z') : undefined;
  }),
  Email: textScalar('an e-mail address', (text) => (isEmail(text) ? text.trim() : undefined)),
  Upload: {
    parseValue(value) {
      if (value instanceof UploadedFile) return value;
      throw new GraphQLError('Expected a file of a multipart request');
    },
  },
} satisfies Record<string, Partial<GraphQLScalarTypeConfig<unknown, unknown>>>;

/** `read` gives the text to store, or nothing when it does not fit. */
function textScalar(wanted: string, read: (text: string) => string | undefined) {
  const parseValue = (value: unknown) => {
    const text = typeof value === 'string' ? read(value) : undefined;
    if (text === undefined) throw badInput(`Expected ${wanted}, got ${JSON.stringify(value)}`);
    return text;
  };
  const parseLiteral = (node: ValueNode) => parseValue(node.kind === Kind.STRING ? node.value : undefined);
  return { parseValue, parseLiteral };
}

/** Whether there is this day, such as "2024-02-29": JavaScript takes the 30th for a day in March. */
export const isDay = (text: string) =>
  DAY.test(text) && isMoment(text) && new Date(text).toISOString().slice(0, 10) === text;

/** Within the years that people write down. What lies far beyond can't be stored as a text that sorts. */
const isMoment = (text: string) => Date.parse(text) >= Date.parse('1900') && Date.parse(text) < Date.parse('2200');
