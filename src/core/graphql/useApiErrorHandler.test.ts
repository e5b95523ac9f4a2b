import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { expect, test } from 'vitest';
import { extractErrorTranslation } from './useApiErrorHandler';

test('who has chosen what somebody deletes meanwhile hears that, and can choose again', () => {
  const error = new CombinedGraphQLErrors({ errors: [{ message: '', extensions: { code: 'NOT_FOUND' } }] });
  expect(extractErrorTranslation(error, 'errors.createHarvest.message')).toEqual({
    title: 'labels.error',
    message: 'errors.choiceIsGone.message',
  });
});

const refuse = (...codes: (string | undefined)[]) =>
  new CombinedGraphQLErrors({
    errors: codes.map((status) => ({ message: '', extensions: status ? { status } : undefined })),
  });

test.each([
  ['a known refusal tells its reason', refuse('HARVEST_COULD_NOT_BE_DELETED'), 'apiErrors.harvestPartiallySold'],
  ['an unknown one what failed', refuse('SOMETHING'), 'errors.deleteHarvest.message'],
  ['only the first refusal counts', refuse(undefined, 'FIELD_HAS_ACTIVE_JOBS'), 'errors.deleteHarvest.message'],
  ['and so does any other failure', new Error('no server'), 'errors.deleteHarvest.message'],
])('%s', (_, error, message) =>
  expect(extractErrorTranslation(error, 'errors.deleteHarvest.message')).toEqual({
    title: 'errors.api.title',
    message,
  }),
);
