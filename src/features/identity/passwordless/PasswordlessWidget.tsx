import { useEffect, useRef } from "react";
import { loadPasswordlessClient, type PasswordlessWidgetOptions } from "./client";

interface Props extends Omit<PasswordlessWidgetOptions, "loginIdField" | "passwordField" | "targetField"> {
  /** Ids of the form's input elements. */
  loginIdField: string;
  passwordField?: string;
}

/** The passwordless service's button, shown next to a form field. */
export function PasswordlessWidget({ loginIdField, passwordField, type, infoTooltip, ...handlers }: Props) {
  const containerRef = useRef<HTMLDivElement>(null);
  const latestHandlersRef = useRef(handlers);
  latestHandlersRef.current = handlers;
  useEffect(() => {
    let isMounted = true;
    let remove: (() => void) | undefined;
    loadPasswordlessClient().then((client) => {
      if (!isMounted) return;
      remove = client?.renderWidget({
        type,
        loginIdField: document.getElementById(loginIdField),
        passwordField: passwordField ? document.getElementById(passwordField) : undefined,
        targetField: passwordField ? undefined : containerRef.current,
        infoTooltip,
        onLogin: (data) => latestHandlersRef.current.onLogin?.(data),
        onRegister: (result) => latestHandlersRef.current.onRegister?.(result),
        onError: (error) => latestHandlersRef.current.onError?.(error),
      });
    });
    return () => {
      isMounted = false;
      remove?.();
    };
  }, [type, loginIdField, passwordField, infoTooltip]);
  return <div ref={containerRef} />;
}
