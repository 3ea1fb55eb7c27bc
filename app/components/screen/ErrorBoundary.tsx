import { Component, type ErrorInfo, type PropsWithChildren, type ReactNode } from 'react';

import { log, logFault } from '../../core/utils/log';

interface Props extends PropsWithChildren {
  /** Takes the place of what can't be drawn. Without it nothing does. */
  renderFailure?: (retry: () => void) => ReactNode;
}

interface State {
  hasFailed: boolean;
  isGivenUp: boolean;
}

const untried: State = { hasFailed: false, isGivenUp: false };

/** As long as this a drawing has to hold before it counts as a good one. */
const settledMs = 1000;

/** Draws its children anew after an error. Where the second drawing fails too, it says so instead. */
export class ErrorBoundary extends Component<Props, State> {
  static getDerivedStateFromError = (): Partial<State> => ({ hasFailed: true });

  override state = untried;
  private isSecondTry = false;
  private timer: ReturnType<typeof setTimeout> | undefined;

  override componentDidCatch(error: Error, { componentStack }: ErrorInfo): void {
    logFault('ErrorBoundary', error);
    log('ErrorBoundary', componentStack ?? '');
    clearTimeout(this.timer);
    if (this.isSecondTry) this.setState({ isGivenUp: true });
    else this.drawAnew(true);
  }

  override componentWillUnmount(): void {
    clearTimeout(this.timer);
  }

  retry = (): void => this.drawAnew(false);

  private drawAnew(isSecondTry: boolean): void {
    this.isSecondTry = isSecondTry;
    if (isSecondTry) this.timer = setTimeout(() => (this.isSecondTry = false), settledMs);
    this.setState(untried);
  }

  override render() {
    const { hasFailed, isGivenUp } = this.state;
    if (!hasFailed) return this.props.children;
    return isGivenUp ? this.props.renderFailure?.(this.retry) : null;
  }
}
