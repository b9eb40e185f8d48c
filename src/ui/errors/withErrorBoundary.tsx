import { type ComponentType, type ErrorInfo, memo, type ReactNode } from "react";
import { useDispatch } from "react-redux";
import { useLocation } from "react-router";
import { logApp } from "#core/loggers";
import { caughtErrorBoundary } from "#state/actions/errors";
import { ErrorBoundary } from "./ErrorBoundary";

/** Wraps a component in an error boundary. After an error, the fallback is shown until the guest opens another page. */
export function withErrorBoundary<Props extends object>(
  Component: ComponentType<Props>,
  fallback: ReactNode = <div />,
) {
  const WithErrorBoundary = (props: Props) => {
    const dispatch = useDispatch();
    const reportCaughtError = (error: unknown, info: ErrorInfo) => {
      logApp("Error Boundary", error, info);
      dispatch(caughtErrorBoundary({ error, info }));
    };
    return (
      <ErrorBoundary resetKey={useLocation().key} renderFallback={() => fallback} onError={reportCaughtError}>
        <Component {...props} />
      </ErrorBoundary>
    );
  };
  WithErrorBoundary.displayName = `withErrorBoundary(${Component.displayName || Component.name || "Component"})`;
  return memo(WithErrorBoundary);
}
