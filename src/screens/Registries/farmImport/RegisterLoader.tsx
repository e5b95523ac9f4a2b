import { CombinedGraphQLErrors } from '@apollo/client/errors';
import type { ReactNode } from 'react';
import { AppHeader } from '@/ui/headers/AppHeader';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { SafeScreenContainer } from '@/ui/layout';

type RegisterLoaderProps = {
  title: string;
  error: unknown;
  refetch: () => Promise<unknown>;
  /** What the register's own refusal means. A lost signal is nobody's mistake, and says nothing about his farms. */
  refusal?: ReactNode;
};

/** Stands in for a list of a register that is not there: still being read, refused, or out of reach. */
export const RegisterLoader = ({ title, error, refetch, refusal }: RegisterLoaderProps) =>
  (CombinedGraphQLErrors.is(error) && refusal) || (
    <SafeScreenContainer top={false}>
      <AppHeader title={title} />
      <ScreenLoader error={error} onRetry={refetch} />
    </SafeScreenContainer>
  );
