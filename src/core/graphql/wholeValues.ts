import { DocumentTransform, InMemoryCache, type ApolloCache, type Cache } from '@apollo/client';
import { addTypenameToDocument } from '@apollo/client/utilities';
import { Kind, print, visit, type DirectiveNode, type FieldNode } from 'graphql';
import type * as Api from './api';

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

/**
 * Holds outlines and long lists as one value each, as it holds a name. By itself the cache takes every corner of every
 * field for a record and watches each of its properties, which costs seconds on a large farm. What the server is asked
 * stays the same.
 */
export class WholeValuesCache extends InMemoryCache {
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
}

type Row = Api.FieldListFragment;

/** The cache holds lists of fields as one value, so what is new about a field has to be told to them. */
export const updateFieldLists = (cache: ApolloCache, update: (rows: readonly Row[]) => readonly Row[]) =>
  cache.modify<Record<string, any>>({
    fields: {
      getFields: (page) => ({ ...page, content: update(page.content) }),
      getFieldsByUsersFieldCategories: update,
    },
  });
