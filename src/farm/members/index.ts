export * from './data';
export { GET_LOCATION_MEMBERS, GET_LOCATION_MEMBERS_QUERY_NAME } from './documents';
export { getValidMembers, type LocationMember } from './logic';
