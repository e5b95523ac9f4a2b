import { DocumentTransform, InMemoryCache, type Cache, type OperationVariables } from '@apollo/client';
import type { Modifier } from '@apollo/client/cache';
import { addTypenameToDocument, getMainDefinition } from '@apollo/client/utilities';
import { Kind, print, visit, type DirectiveNode, type FieldNode } from 'graphql';

const OUTLINE = 'geometry';
/** Lists of hundreds of records that always come as a whole. Who changes one of the records changes it there, too. */
const LONG_LISTS = ['getFields', 'getFieldsByUsersFieldCategories'];

/** Becomes part of the name under which the value is held: other selections of the same list are other values. */
const makeMark = ({ selectionSet }: FieldNode): DirectiveNode => {
  const value = { kind: Kind.STRING, value: print(selectionSet!) } as const;
  const argument = { kind: Kind.ARGUMENT, name: { kind: Kind.NAME, value: 'of' }, value } as const;
  return { kind: Kind.DIRECTIVE, name: { kind: Kind.NAME, value: 'whole' }, arguments: [argument] };
};

/** Without a selection of its own, a field's value is taken as it is. */
const takeWhole = new DocumentTransform((document) =>
  visit(addTypenameToDocument(document), {
    Field(field) {
      if (field.name.value === OUTLINE) return { ...field, selectionSet: undefined };
      const isLongList = field.selectionSet && LONG_LISTS.includes(field.name.value);
      return isLongList ? { ...field, selectionSet: undefined, directives: [makeMark(field)] } : undefined;
    },
  }),
);
const withWholeValues = <Options extends Pick<Cache.ReadOptions, 'query'>>(options: Options): Options => ({
  ...options,
  query: takeWhole.transformDocument(options.query),
});

type Watched = Pick<Cache.WatchOptions, 'query' | 'variables'>;

/**
 * Holds outlines and long lists as one value each, as it holds a name. By itself the cache takes every corner of every
 * field for a record and watches each of its properties, which costs seconds on a large farm. What the server is asked
 * stays the same.
 */
export class WholeValuesCache extends InMemoryCache {
  private readonly watched = new Set<Watched>();

  // `readQuery`, `writeQuery`, `updateQuery` and the like, which know the types, all end in these three.
  override read(options: Cache.ReadOptions): any {
    return super.read(withWholeValues(options));
  }
  override write(options: Cache.WriteOptions) {
    return super.write(withWholeValues(options));
  }
  override diff(options: Cache.DiffOptions): any {
    return super.diff(withWholeValues(options));
  }

  override watch<Data, Variables extends OperationVariables>(options: Cache.WatchOptions<Data, Variables>): () => void {
    this.watched.add(options);
    const stop = super.watch(options);
    return () => {
      this.watched.delete(options);
      stop();
    };
  }

  /**
   * Drops what is held under these names of the root, and tells the queries that show any of it. What is on screen stays
   * until they have read it again: its rows have what is known anew of their records at once.
   */
  makeStale(fieldNames: readonly string[]): void {
    const shown = new Set(
      [...this.watched].flatMap((options) => this.getRootNames(withWholeValues(options), fieldNames)),
    );
    for (const fieldName of fieldNames) {
      const drop: Modifier<unknown> = (value, { storeFieldName, DELETE }) =>
        shown.has(storeFieldName) ? value : DELETE;
      this.modify<Record<string, unknown>>({ fields: { [fieldName]: drop } });
      this.evict({ id: 'ROOT_QUERY', fieldName, args: {} }); // there is none without arguments: this only tells
    }
  }

  /** Under which names the cache holds what a query asks for */
  private getRootNames({ query, variables }: Watched, fieldNames: readonly string[]): string[] {
    return getMainDefinition(query).selectionSet.selections.flatMap((field) =>
      field.kind === Kind.FIELD && fieldNames.includes(field.name.value)
        ? this.policies.getStoreFieldName({ typename: 'Query', fieldName: field.name.value, field, variables })
        : [],
    );
  }
}
