import type { ComponentProps } from 'react';
import { UserPic } from '@/ui/people/UserPic';

type CustomerPicProps = Omit<ComponentProps<typeof UserPic>, 'user'> & {
  customer: { id: string; name: string; image?: { path: string } | null };
};

/** The picture of a customer, else the first letter of his name */
export const CustomerPic = ({ customer: { id, name, image }, ...rest }: CustomerPicProps) => (
  <UserPic {...rest} user={{ id, firstName: name, profileImage: image }} />
);
