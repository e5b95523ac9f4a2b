import { CheckCircleIcon } from '@/ui/icons';
import { COLOR_GREEN } from '@/ui/theme';
import type { Customer } from './data';

/** The name, with a green mark behind it where somebody has verified the customer. For the inside of a text. */
export const CustomerName = ({ customer: { name, verified } }: { customer: Pick<Customer, 'name' | 'verified'> }) =>
  verified ? (
    <>
      {`${name}  `}
      <CheckCircleIcon width={14} height={14} color={COLOR_GREEN} />
    </>
  ) : (
    name
  );
