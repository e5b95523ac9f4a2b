type Answer<Data> = { data?: Data; previousData?: Data; loading: boolean };

/** Figures of the filter before stay while new ones are reckoned. Once that has failed, they would be those of another list. */
export const keepPrevious = <Data>({ data, previousData, loading }: Answer<Data>): Data | undefined =>
  data ?? (loading ? previousData : undefined);
