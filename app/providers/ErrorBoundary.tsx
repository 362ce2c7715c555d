import { Component } from 'react';
import type { ErrorInfo, PropsWithChildren, ReactNode } from 'react';

import { logError, logInfo } from '#/core/logging/logger';
import { resetStorageOnRestart } from '#/core/persistedStores/storageRecovery';
import { ErrorView } from '#/notices/ErrorView';

type Props = PropsWithChildren<{
  /** Draws what replaces the failed children; `tryAgain` draws the children again. */
  renderFailure?: (tryAgain: () => void) => ReactNode;
}>;
type State = { hasError: boolean };

/** Shows `renderFailure` when its children can't be drawn, by default the error view. */
export class ErrorBoundary extends Component<Props, State> {
  state: State = { hasError: false };

  static getDerivedStateFromError(): State {
    return { hasError: true };
  }

  componentDidCatch(error: Error, { componentStack }: ErrorInfo) {
    logInfo('Error boundary');
    logInfo(componentStack ?? '');
    logError(error);
    resetStorageOnRestart();
  }

  tryAgain = () => this.setState({ hasError: false });

  render() {
    const { children, renderFailure } = this.props;
    if (!this.state.hasError) return children;
    return renderFailure ? renderFailure(this.tryAgain) : <ErrorView />;
  }
}
