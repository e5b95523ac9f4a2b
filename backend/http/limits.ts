import { IncomingMessage } from 'node:http';
import { GraphQLError, Kind, parse, type DocumentNode, type SelectionNode } from 'graphql';
import type { Plugin } from 'graphql-yoga';

const MEGABYTE = 2 ** 20;
/** A photo of a phone's best camera */
const MOST_FILES = 25 * MEGABYTE;
/** Texts: far more than the outlines of all fields that are imported at once */
const MOST_TEXT = 4 * MEGABYTE;

const getMost = ({ headers }: IncomingMessage) =>
  headers['content-type']?.startsWith('multipart/') ? MOST_FILES : MOST_TEXT;

/** Whether a request says that it brings more than anybody sends. */
export const isTooLarge = (request: IncomingMessage): boolean =>
  Number(request.headers['content-length'] ?? 0) > getMost(request);

/** A request that has not said how much it brings ends where it becomes too much. */
export class LimitedRequest extends IncomingMessage {
  private size = 0;

  override push(part: Uint8Array | null, encoding?: BufferEncoding): boolean {
    this.size += part?.length ?? 0;
    if (this.size <= getMost(this)) return super.push(part, encoding);
    this.destroy(new Error('This request is too large'));
    return false;
  }
}

/** Fields within fields: the app goes down to half of it. */
const DEEPEST = 20;

/** Questions in one request: the app asks a few, and everybody else waits until all are answered. */
const MOST_QUESTIONS = 20;

const countFields = (selections: readonly SelectionNode[]): number =>
  selections.reduce(
    (sum, one) => sum + (one.kind === Kind.INLINE_FRAGMENT ? countFields(one.selectionSet.selections) : 1),
    0,
  );

/** Those of an operation, or of a fragment that could hide some */
function countQuestions(one: DocumentNode['definitions'][number]): number {
  const isOnTop =
    one.kind === Kind.OPERATION_DEFINITION ||
    (one.kind === Kind.FRAGMENT_DEFINITION && ['Query', 'Mutation'].includes(one.typeCondition.name.value));
  return isOnTop ? countFields(one.selectionSet.selections) : 0;
}

/** How many fields lie within each other, those of fragments included */
function getDepth({ definitions }: DocumentNode): number {
  const fragments = new Map(
    definitions.flatMap((one) => (one.kind === Kind.FRAGMENT_DEFINITION ? [[one.name.value, one]] : [])),
  );
  const known = new Map<string, number>();
  const measure = (node: SelectionNode | (typeof definitions)[number] | undefined): number => {
    if (node?.kind === Kind.FRAGMENT_SPREAD) {
      const name = node.name.value;
      if (!known.has(name)) {
        known.set(name, 0); // one that holds itself is refused later
        known.set(name, measure(fragments.get(name)));
      }
      return known.get(name)!;
    }
    const selections = node && 'selectionSet' in node ? (node.selectionSet?.selections ?? []) : [];
    return selections.reduce((most, one) => Math.max(most, measure(one)), 0) + (node?.kind === Kind.FIELD ? 1 : 0);
  };
  return definitions.reduce((most, one) => Math.max(most, measure(one)), 0);
}

const refuse = (message: string) => new GraphQLError(message, { extensions: { code: 'BAD_USER_INPUT' } });

const parseSmall: typeof parse = (source, options) => {
  try {
    const document = parse(source, options);
    if (document.definitions.reduce((sum, one) => sum + countQuestions(one), 0) > MOST_QUESTIONS)
      throw refuse(`No request asks more than ${MOST_QUESTIONS} questions`);
    if (getDepth(document) <= DEEPEST) return document;
  } catch (error) {
    if (!(error instanceof RangeError)) throw error; // that one was too deep even to be read
  }
  throw refuse(`No query goes deeper than ${DEEPEST} fields`);
};

/** Farm, fields, their jobs, their fields, their jobs: without an end to it, one query would keep everybody waiting. */
export const limitQueries: Plugin = { onParse: ({ setParseFn }) => setParseFn(parseSmall) };
