import type { ReactNode } from 'react';
import { CheckCircleIcon } from '@/ui/icons';
import { COLOR_GREEN } from '@/ui/theme';
import type { Customer } from './data';

/** The name, with a green mark behind it where somebody has verified the customer. For the inside of an `AppText`. */
export const writeCustomerName = ({ name, verified }: Pick<Customer, 'name' | 'verified'>): ReactNode =>
  verified ? (
    <>
      {`${name}  `}
      <CheckCircleIcon width={14} height={14} color={COLOR_GREEN} />
    </>
  ) : (
    name
  );
