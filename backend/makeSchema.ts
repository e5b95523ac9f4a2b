import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import {
  buildSchema,
  defaultFieldResolver,
  getDirectiveValues,
  getNamedType,
  getNullableType,
  GraphQLError,
  GraphQLFloat,
  type GraphQLField,
  type GraphQLFieldResolver,
  type GraphQLObjectType,
  isListType,
  isObjectType,
  type GraphQLSchema,
} from 'graphql';
import { requireRole } from './access';
import type { Context } from './context';
import { forbidden } from './errors';
import { features } from './features/index';
import { finiteOrNull, refuseAbsurdInput } from './limits';
import { once } from './once';
import { scalars } from './scalars';
import type { AccountRoleEnum } from './schema/types';
import { inSlices, inTurns } from './turns';

type Field = GraphQLField<unknown, Context>;
type Resolver = GraphQLFieldResolver<unknown, Context>;

const FOLDER = join(import.meta.dirname, 'schema');

/** The schema of all files in `schema/`, run by the resolvers of all features. */
export function makeSchema(): GraphQLSchema {
  const files = readdirSync(FOLDER).filter((name) => name.endsWith('.graphql'));
  const schema = buildSchema(files.map((name) => readFileSync(join(FOLDER, name), 'utf8')).join('\n'));
  const fieldsOf = (typeName: string): Record<string, Field> =>
    (schema.getType(typeName) as GraphQLObjectType | undefined)?.getFields() ?? {};

  for (const [name, behaviour] of Object.entries(scalars)) Object.assign(schema.getType(name)!, behaviour);

  for (const field of Object.values({ ...fieldsOf('Query'), ...fieldsOf('Mutation') })) field.resolve = notImplemented;
  for (const field of Object.values(fieldsOf('Subscription'))) field.subscribe = notImplemented;

  for (const resolvers of features)
    for (const [typeName, members] of Object.entries(resolvers))
      for (const [name, resolver] of Object.entries(members)) {
        const field = fieldsOf(typeName)[name];
        if (!field) throw new Error(`There is a resolver for "${typeName}.${name}", which the schema lacks`);
        Object.assign(field, typeof resolver === 'function' ? { resolve: resolver } : resolver);
      }

  for (const type of Object.values(schema.getTypeMap()).filter(isObjectType))
    for (const field of Object.values(type.getFields()))
      if (field.type === GraphQLFloat) field.resolve = finiteOrNull(field.resolve);

  for (const field of Object.values(fieldsOf('Query'))) field.resolve = inTurns(guard(schema, field));
  const isLongToAnswer = ({ type }: Field) =>
    isListType(getNullableType(type)) && features.some((resolvers) => getNamedType(type).name in resolvers);
  for (const type of Object.values(schema.getTypeMap()).filter(isObjectType))
    for (const field of Object.values(type.getFields()).filter(isLongToAnswer))
      field.resolve = inSlices(field.resolve ?? defaultFieldResolver);
  for (const field of Object.values(fieldsOf('Mutation'))) {
    field.resolve = once(field.resolve!);
    field.resolve = guard(schema, field, MANAGEMENT);
  }
  return schema;
}

const notImplemented: Resolver = (_source, _args, _context, { fieldName }) => {
  throw new GraphQLError(`"${fieldName}" is not implemented yet`, { extensions: { code: 'NOT_IMPLEMENTED' } });
};

/** Who changes a farm, where the schema names nobody else. */
const MANAGEMENT: AccountRoleEnum[] = ['FARMER', 'MANAGER'];

/**
 * An operation that names a farm is for its members, and for those roles only that `@allowed` lists in the schema. One
 * that names an account alone is for its holder.
 */
function guard(
  schema: GraphQLSchema,
  { args: parameters, astNode, resolve }: Field,
  standard?: AccountRoleEnum[],
): Resolver {
  const names = parameters.map(({ name }) => name);
  const allowed = getDirectiveValues(schema.getDirective('allowed')!, astNode!)?.for as typeof standard;
  return (source, args, context, info) => {
    refuseAbsurdInput(args);
    if (names.includes('locationId')) requireRole(context, args.locationId, allowed ?? standard);
    else if (names.includes('accountId') && args.accountId !== context.callerId)
      throw forbidden('This is not your account');
    return resolve!(source, args, context, info);
  };
}
