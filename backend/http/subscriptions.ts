import type { IncomingMessage } from 'node:http';
import { GraphQLError, type GraphQLSchema } from 'graphql';
import { useServer as answerWith } from 'graphql-ws/use/ws';
import { WebSocketServer, type WebSocket } from 'ws';
import type { Authenticate } from '../auth/authenticate';
import type { Context } from '../context';
import { parseSmall } from './limits';

const UNAUTHORIZED = 4401;
const CHECK_MS = 1000;
/** Bytes of one message: a subscription is short. */
const LONGEST = 2 ** 16;

type Extra = { socket: WebSocket; request: IncomingMessage; caller?: Context };

const refuse = () => ({ errors: [new GraphQLError('Only subscriptions are answered here')] });

/** Sockets for subscriptions. Each ends with the token that opened it, whether that runs out or is revoked. */
export function serveSubscriptions(schema: GraphQLSchema, authenticate: Authenticate): WebSocketServer {
  const sockets = new WebSocketServer({ noServer: true, maxPayload: LONGEST });
  answerWith<{ Authorization?: string }, Extra>(
    {
      schema,
      parse: parseSmall,
      async onConnect({ connectionParams, extra }) {
        const { socket, request } = extra;
        const findCaller = async () => {
          const caller = await authenticate(connectionParams?.Authorization, request);
          return typeof caller === 'number' ? undefined : caller;
        };
        extra.caller = await findCaller();
        if (!extra.caller) return false;
        const check = setInterval(async () => {
          if (!(await findCaller())) socket.close(UNAUTHORIZED, 'Unauthorized');
        }, CHECK_MS);
        socket.on('close', () => clearInterval(check));
        return true;
      },
      context: ({ extra }) => extra.caller,
      execute: refuse,
    },
    sockets,
  );
  return sockets;
}
