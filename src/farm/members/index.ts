export * from './data';
export { GET_LOCATION_MEMBERS } from './documents';
export { getValidMembers, type LocationMember } from './logic';
