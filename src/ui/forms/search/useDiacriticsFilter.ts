import { useState } from 'react';
import { matchesQuery } from '@/lib/matchesQuery';

/** The records whose field `key` matches a query, in their order, and a function that sets the query. */
export function useDiacriticsFilter<Item extends object>(items: readonly Item[], key: keyof Item) {
  const [search, setSearch] = useState({ items, key, query: '' });
  // A query is about the records it was typed for: other records start unfiltered.
  const query = search.items === items && search.key === key ? search.query : '';
  const matches = items.filter((item) => matchesQuery(item[key], query));
  return [matches, (text: string) => setSearch({ items, key, query: text.trim() })] as const;
}
