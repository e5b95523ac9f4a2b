import { Repeater } from 'graphql-yoga';
import { badInput } from '../../errors';
import type { FieldNoteAiAdviceType, NotificationX, Resolvers } from '../../schema/types';
import { kind } from '../../store/store';
import { ownNote } from './notes';

interface AnswerRecord {
  /** Who has asked */
  accountId: string;
  text: string;
  /** From when on he may be told, in milliseconds */
  readyAt: number;
}

const ANSWERS = kind<AnswerRecord>('adviceAnswer');

interface OpinionRecord {
  accountId: string;
  fieldNoteId: string;
  advice: FieldNoteAiAdviceType;
  aiResponse: string;
  userLike: boolean;
}

const OPINIONS = kind<OpinionRecord>('adviceOpinion');

const THINKING_MS = 3000;
const LOOK_MS = 250;

/** Stands in for the service that looks at photos. It has an answer some seconds later. */
export const advice: Resolvers = {
  Mutation: {
    submitFieldNoteImageToProcess(_, { locationId, fieldNoteId, url }, context) {
      const { store, callerId } = context;
      ownNote(context, locationId, fieldNoteId);
      if (!url.length) throw badInput('Without a photo there is nothing to look at');
      for (const { id } of store.find(ANSWERS, { accountId: callerId })) store.remove(ANSWERS, id);
      const photos = url.length === 1 ? 'the photo' : `the ${url.length} photos`;
      const text = `No disease can be seen on ${photos}. Have another look at the lower leaves in a week.`;
      store.add(ANSWERS, { accountId: callerId, text, readyAt: Date.now() + THINKING_MS });
      return true;
    },

    submitStatisticsForFieldNote(_, { locationId, fieldNoteId, advice, aiResponse, userLike }, context) {
      const { id } = ownNote(context, locationId, fieldNoteId);
      context.store.add(OPINIONS, { accountId: context.callerId, fieldNoteId: id, advice, aiResponse, userLike });
      return true;
    },
  },
  Subscription: {
    notificationX: {
      subscribe: (_, _args, { store, callerId }) =>
        new Repeater<{ notificationX: NotificationX }>(async (tell, stop) => {
          const look = () => {
            const answer = store.first(ANSWERS, { accountId: callerId });
            if (!answer || answer.readyAt > Date.now()) return;
            store.remove(ANSWERS, answer.id);
            void tell({ notificationX: { messages: [{ content: answer.text }] } });
          };
          const clock = setInterval(look, LOOK_MS);
          await stop;
          clearInterval(clock);
        }),
    },
  },
};
