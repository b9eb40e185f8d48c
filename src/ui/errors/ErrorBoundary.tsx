import { Component, type ErrorInfo, type ReactNode } from "react";

interface ErrorBoundaryProps {
  /** Renders a replacement for children that have thrown an error. `retry` renders the children again. */
  renderFallback: (error: unknown, retry: () => void) => ReactNode;
  onError: (error: unknown, info: ErrorInfo) => void;
  /** When this key changes, failed children are rendered again. */
  resetKey?: string;
  children: ReactNode;
}

/** Catches render errors, which would otherwise leave the whole page empty. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { failure?: { error: unknown } }> {
  override state: { failure?: { error: unknown } } = {};

  static getDerivedStateFromError(error: unknown) {
    return { failure: { error } };
  }

  override componentDidCatch(error: unknown, info: ErrorInfo) {
    this.props.onError(error, info);
  }

  override componentDidUpdate({ resetKey }: ErrorBoundaryProps, { failure }: { failure?: object }) {
    if (failure && resetKey !== this.props.resetKey) this.retry();
  }

  retry = () => this.setState({ failure: undefined });

  override render() {
    const { failure } = this.state;
    return failure ? this.props.renderFallback(failure.error, this.retry) : this.props.children;
  }
}
