import { Component, type ErrorInfo, type ReactNode } from 'react';
import { reportError } from '.';

interface ErrorBoundaryProps {
  children: ReactNode;
  /** What stands in for the children when they can't be drawn; nothing, unless this is given. */
  renderError?: (retry: () => void) => ReactNode;
  onError?: () => void;
  /** Whether other children are tried once more. What is drawn in their place must not be what changes them. */
  retriesOtherChildren?: boolean;
}

interface ErrorBoundaryState {
  hasFailed: boolean;
}

/** Keeps an error in what it surrounds from taking everything else along, and reports it. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, ErrorBoundaryState> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    reportError(error, componentStack);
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
