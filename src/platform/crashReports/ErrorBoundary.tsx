import { Component, type ErrorInfo, type ReactNode } from 'react';
import { sendCrashReport } from '.';

interface ErrorBoundaryProps {
  children: ReactNode;
  /** Renders the fallback after an error. By default nothing is rendered. */
  renderError?: (retry: () => void) => ReactNode;
  onError?: () => void;
  /**
   * Whether to render again when `children` have changed since the error. Don't use it if the fallback itself changes
   * them: that would be an endless loop.
   */
  retriesOtherChildren?: boolean;
}

interface ErrorBoundaryState {
  hasFailed: boolean;
}

/** Error boundary that reports errors. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, ErrorBoundaryState> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    sendCrashReport(error, componentStack);
    this.props.onError?.();
  }

  override componentDidUpdate({ children }: ErrorBoundaryProps, { hasFailed }: ErrorBoundaryState) {
    if (this.props.retriesOtherChildren && hasFailed && children !== this.props.children)
      this.setState({ hasFailed: false });
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return this.props.renderError?.(() => this.setState({ hasFailed: false }));
  }
}
