import { type ComponentType, useState } from 'react';

/** A screen that can be left and opened again by "Back and forward", on the same farm and with the same parameters */
export const reopened = <Props extends object>(Screen: ComponentType<Props>) =>
  function Reopened(props: Props) {
    const [visit, setVisit] = useState(0);
    return (
      <>
        <button onClick={() => setVisit(visit + 1)}>Back and forward</button>
        <Screen key={visit} {...props} />
      </>
    );
  };
