import { Fragment } from 'react';
import { AppText } from './AppText';

/** A text with its values in bold, for use inside an `AppText`: "Earliest harvest is :value:" */
export const formatWarningMessage = (text: string, values: readonly string[], separator = ':value:') =>
  text.split(separator).map((piece, index) => (
    <Fragment key={index}>
      {piece}
      <AppText weight="bold">{values[index]}</AppText>
    </Fragment>
  ));
