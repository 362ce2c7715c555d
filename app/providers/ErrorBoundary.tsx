import { Component } from 'react';
import type { ErrorInfo, PropsWithChildren } from 'react';

import { logError, logInfo } from '#/core/logging/logger';
import { suspectRecords } from '#/core/persistedStores/suspectRecords';
import { ErrorView } from '#/providers/ErrorView';

type State = { hasError: boolean };

/** Draws its children until one of them fails to be drawn, then the error view for good. */
export class ErrorBoundary extends Component<PropsWithChildren, State> {
  state: State = { hasError: false };

  static getDerivedStateFromError(): State {
    return { hasError: true };
  }

  componentDidCatch(error: Error, { componentStack }: ErrorInfo) {
    logInfo('Error boundary');
    logInfo(componentStack ?? '');
    logError(error);
    suspectRecords();
  }

  render() {
    return this.state.hasError ? <ErrorView /> : this.props.children;
  }
}
