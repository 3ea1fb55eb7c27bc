import { Component, type ErrorInfo, type PropsWithChildren } from 'react';

import { log } from '../utils/log';

interface State {
  failures: number;
}

/** Draws a screen once more after an error. One that repeats goes on to the platform's own handling. */
export class ErrorBoundary extends Component<PropsWithChildren, State> {
  override state: State = { failures: 0 };

  override componentDidCatch(error: Error, { componentStack }: ErrorInfo): void {
    log('ErrorBoundary', error.message, componentStack ?? '');
    if (this.state.failures > 0) throw error;
    this.setState({ failures: 1 });
  }

  override render() {
    return this.props.children;
  }
}
