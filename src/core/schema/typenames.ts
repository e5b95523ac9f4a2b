/** Names of the server's object types, for records that the device builds and for identities in the cache. */
export const TYPENAME_JOB = 'Job';
export const TYPENAME_FIELD_NOTE = 'FieldNote';
export const TYPENAME_ACCOUNT = 'Account';
export const TYPENAME_JOB_POINT = 'MultiLocationJobPoint';
export const TYPENAME_TEAM_MEMBER = 'TeamMember';
