import { useState } from 'react';
import type { Form } from './record/form';

/** What a form or some filters hold as long as their screen is there */
export function useValues<Values extends object>(first: Values | (() => Values)): Form<Values> {
  const [values, setValues] = useState(first);
  return { values, change: (changes) => setValues((held) => ({ ...held, ...changes })) };
}
