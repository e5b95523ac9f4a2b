import type { ApolloClient } from '@apollo/client';
import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { useApolloClient } from '@apollo/client/react';
import { useEffect, useRef } from 'react';
import { normalizeAppLocale } from '@/i18n';
import { wait } from '@/lib/values';
import { updateFieldLists } from '../graphql/wholeValues';
import { GET_TRANSLATIONS } from './documents';
import { useProfile } from './ProfileProvider';

/** Reads all translated texts anew, into whatever the app holds. Says whether the server could be reached. */
async function readTranslations(client: ApolloClient): Promise<boolean> {
  try {
    const { data } = await client.query({ query: GET_TRANSLATIONS, fetchPolicy: 'network-only' });
    const crops = new Map(data!.getCategories.map((crop) => [crop.id, crop]));
    updateFieldLists(client.cache, (rows) =>
      rows.map((row) => ({
        ...row,
        varieties: row.varieties.map(({ varietyCategory, ...variety }) => ({
          ...variety,
          varietyCategory: { ...varietyCategory, ...crops.get(varietyCategory.id) },
        })),
      })),
    );
    return true;
  } catch (error) {
    return CombinedGraphQLErrors.is(error);
  }
}

const TRY_AGAIN_MS = 10_000;

/**
 * The server writes the names of crops, and the reasons for a treatment, in the language of the profile. When that becomes
 * another one, all screens get the new texts, and so does what is kept for dead spots. Until there is a signal the old
 * ones stay.
 */
export function useTranslations(): void {
  const client = useApolloClient();
  const language = normalizeAppLocale(useProfile().locale);
  const known = useRef(language); // all that a start reads is written in it
  useEffect(() => {
    if (known.current === language) return undefined;
    known.current = language;
    let isOver = false;
    void (async () => {
      while (!isOver && !(await readTranslations(client))) await wait(TRY_AGAIN_MS);
    })();
    return () => {
      isOver = true;
    };
  }, [language]);
}
