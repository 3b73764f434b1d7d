import { Component, type ReactNode } from 'react';
import { PageFailed } from './PageFailed';

/** A fault in one page leaves the others, and the way back, in working order. */
export class PageBoundary extends Component<{ children: ReactNode }, { broken: boolean }> {
  override state = { broken: false };

  static getDerivedStateFromError() {
    return { broken: true };
  }

  override render() {
    if (!this.state.broken) return this.props.children;
    return <PageFailed onRetry={() => this.setState({ broken: false })} />;
  }
}
