/** The least height of the filter's bar; maps below it keep that much free at the top. */
export const FIELD_FILTER_HEIGHT = 56;
