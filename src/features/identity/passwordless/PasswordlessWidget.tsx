import { useEffect, useRef } from "react";
import { loadPasswordlessClient, type WidgetOptions } from "./client";

interface Props extends Omit<WidgetOptions, "loginIdField" | "passwordField" | "targetField"> {
  /** Ids of the inputs. */
  loginIdField: string;
  passwordField?: string;
}

/** The service's own button beside the fields of a form. */
export function PasswordlessWidget({ loginIdField, passwordField, type, infoTooltip, ...handlers }: Props) {
  const place = useRef<HTMLDivElement>(null);
  const latest = useRef(handlers);
  latest.current = handlers;
  useEffect(() => {
    let isMounted = true;
    let remove: (() => void) | undefined;
    loadPasswordlessClient().then((client) => {
      if (!isMounted) return;
      remove = client?.renderWidget({
        type,
        loginIdField: document.getElementById(loginIdField),
        passwordField: passwordField ? document.getElementById(passwordField) : undefined,
        targetField: passwordField ? undefined : place.current,
        infoTooltip,
        onLogin: (data) => latest.current.onLogin?.(data),
        onRegister: (result) => latest.current.onRegister?.(result),
        onError: (error) => latest.current.onError?.(error),
      });
    });
    return () => {
      isMounted = false;
      remove?.();
    };
  }, [type, loginIdField, passwordField, infoTooltip]);
  return <div ref={place} />;
}
