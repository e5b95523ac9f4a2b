import type * as Api from '@/core/graphql/api';

export type CreateLocationParams = {
  /** The farm to show or change. Without it, the form makes a new one. */
  location?: Api.LocationFragment;
  /** Shows it to those who may not change it. */
  isDisableEditing?: boolean;
  /** Follows a new farm. */
  onCreated?: (farm: Api.LocationFragment) => unknown;
};
