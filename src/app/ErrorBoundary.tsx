import { Component, type ErrorInfo, type ReactNode } from 'react';
import { reportError } from '@/platform/crashReports';
import { PageErrorBoundaryNative } from './pages/PageErrorBoundaryNative';

/** Reports what could not be drawn, and shows the error page until somebody starts over. */
export class ErrorBoundary extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    reportError(error, componentStack);
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return <PageErrorBoundaryNative resetError={() => this.setState({ hasFailed: false })} />;
  }
}
