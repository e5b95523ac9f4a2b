import { Component, type ReactNode } from 'react';
import { errorReporting } from '@/platform/errorReporting';
import { AppHeader } from '@/ui/headers/AppHeader';
import { SafeScreenContainer } from '@/ui/layout';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';

/** A screen that fails while it is drawn takes nobody else's with it: a running job goes on, and a way leads back. */
export class ScreenFailure extends Component<{ children: ReactNode }, { error: unknown }> {
  state = { error: null };

  static getDerivedStateFromError = (error: unknown) => ({ error });

  componentDidCatch(error: unknown) {
    errorReporting.captureException(error);
  }

  render() {
    const { error } = this.state;
    if (!error) return this.props.children;
    return (
      <SafeScreenContainer top={false}>
        <AppHeader />
        <ScreenLoader error={error} onRetry={async () => this.setState({ error: null })} />
      </SafeScreenContainer>
    );
  }
}
