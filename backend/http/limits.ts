import { IncomingMessage } from 'node:http';
import { GraphQLError, Kind, parse, type DefinitionNode, type DocumentNode, type SelectionNode } from 'graphql';
import type { Plugin } from 'graphql-yoga';
import { waitForTurn } from '../turns';

const MEGABYTE = 2 ** 20;
/** A photo of a phone's best camera */
const MOST_FILES = 25 * MEGABYTE;
/** Texts: far more than the outlines of all fields that are imported at once */
const MOST_TEXT = 4 * MEGABYTE;

/** Only the data's address takes files: everywhere else they would be read as a text, whatever they are called. */
const getMost = ({ headers, url }: IncomingMessage) =>
  url?.startsWith('/graphql') && headers['content-type']?.startsWith('multipart/') ? MOST_FILES : MOST_TEXT;

/** Whether a request says that it brings more than anybody sends. */
export const isTooLarge = (request: IncomingMessage): boolean =>
  Number(request.headers['content-length'] ?? 0) > getMost(request);

/** Bytes. Whoever reads more, reads for a while: the app's usual requests have some hundred. */
const LARGE = 100_000;

/**
 * A request that has not said how much it brings ends where it becomes too much. The end of a large one comes when it is its
 * sender's turn: reading sixty at once would keep everybody waiting for a minute.
 */
export class LimitedRequest extends IncomingMessage {
  private size = 0;

  override push(part: Uint8Array | null, encoding?: BufferEncoding): boolean {
    this.size += part?.length ?? 0;
    if (this.size > getMost(this)) {
      this.destroy(new Error('This request is too large'));
      return false;
    }
    if (part || this.size <= LARGE) return super.push(part, encoding);
    void waitForTurn(this.headers.authorization ?? '').then(() => super.push(null));
    return false;
  }
}

/** Words and signs of a query. The app's longest has 730, and checking takes the square of their number. */
const LONGEST = 1500;

/** Fields within fields: the app goes down to half of it. */
const DEEPEST = 20;

/** The app asks up to 14 in one request, and everybody else waits until all are answered. */
const MOST_QUESTIONS = 30;

/** The app makes up to 2 in one request, and nothing else is answered until all are written. */
const MOST_CHANGES = 3;

interface Size {
  /** Fields side by side */
  width: number;
  depth: number;
  questions: number;
}

/** Only these can be asked of one record again and again: fields with arguments, and those with another name. */
const isQuestion = (node: SelectionNode | DefinitionNode) =>
  node.kind === Kind.FIELD && Boolean(node.alias || node.arguments?.length);

/**
 * How many fields lie within each other, and how many questions they ask. A field that is named again beside itself counts
 * as one, too: each is compared with all others. What a fragment holds counts wherever it is used.
 */
function measure({ definitions }: DocumentNode): Size {
  const fragments = new Map(
    definitions.flatMap((one) => (one.kind === Kind.FRAGMENT_DEFINITION ? [[one.name.value, one]] : [])),
  );
  const known = new Map<string, Size>();
  const measureAll = (nodes: readonly (SelectionNode | DefinitionNode)[] = []): Size => {
    const sizes = nodes.map(measureOne);
    const names = nodes.flatMap((node) => (node.kind === Kind.FIELD && !isQuestion(node) ? node.name.value : []));
    return {
      width: sizes.reduce((sum, { width }) => sum + width, 0),
      depth: Math.max(0, ...sizes.map(({ depth }) => depth)),
      questions: sizes.reduce((sum, { questions }) => sum + questions, names.length - new Set(names).size),
    };
  };
  const measureOne = (node: SelectionNode | DefinitionNode): Size => {
    if (node.kind === Kind.FRAGMENT_SPREAD) {
      const name = node.name.value;
      if (!known.has(name)) {
        known.set(name, { width: 0, depth: 0, questions: 0 }); // one that holds itself is refused later
        known.set(name, measureAll(fragments.get(name)?.selectionSet.selections));
      }
      return known.get(name)!;
    }
    const size = measureAll('selectionSet' in node ? node.selectionSet?.selections : []);
    if (node.kind !== Kind.FIELD) return size;
    return { width: 1, depth: size.depth + 1, questions: size.questions + Number(isQuestion(node)) };
  };
  return measureAll(definitions.filter(({ kind }) => kind === Kind.OPERATION_DEFINITION));
}

const refuse = (message: string) => new GraphQLError(message, { extensions: { code: 'BAD_USER_INPUT' } });

/** Reads a query, unless it would keep everybody waiting: farm, fields, their jobs, their fields, their jobs, without an end. */
export const parseSmall: typeof parse = (source, options) => {
  const document = parse(source, { ...options, maxTokens: LONGEST });
  const { width, depth, questions } = measure(document);
  const isChange = document.definitions.some((one) => 'operation' in one && one.operation === 'mutation');
  if (depth > DEEPEST) throw refuse(`No query goes deeper than ${DEEPEST} fields`);
  if (questions > MOST_QUESTIONS) throw refuse(`No request asks more than ${MOST_QUESTIONS} questions`);
  if (isChange && width > MOST_CHANGES) throw refuse(`No request makes more than ${MOST_CHANGES} changes`);
  return document;
};

/**
 * A request with files says where each belongs, also at the place 300,000,000 of an empty list: whoever goes through that
 * keeps everybody waiting.
 */
function refuseGaps(value: unknown): void {
  if (typeof value !== 'object' || value === null) return;
  const members = Object.values(value);
  if (Array.isArray(value) && members.length < value.length) throw refuse('A list of this request has gaps');
  members.forEach(refuseGaps);
}

export const limitQueries: Plugin = {
  onParams: ({ params }) => refuseGaps(params.variables),
  onParse: ({ setParseFn }) => setParseFn(parseSmall),
};
