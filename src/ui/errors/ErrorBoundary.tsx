import { Component, type ErrorInfo, type ReactNode } from "react";

interface ErrorBoundaryProps {
  /** What stands in the place of children that failed. `retry` draws them again. */
  renderFallback: (error: unknown, retry: () => void) => ReactNode;
  onError: (error: unknown, info: ErrorInfo) => void;
  /** Another one draws failed children again. */
  resetKey?: string;
  children: ReactNode;
}

/** Keeps a failure while drawing from emptying the whole page. */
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
