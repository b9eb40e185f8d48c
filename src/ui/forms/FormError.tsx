import { isValidElement, type ReactNode, useEffect, useRef } from "react";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { isMessage } from "#brand/messages/isMessage";
import type { MessageDescriptor } from "#brand/messages/types";
import { useIntl } from "#brand/useIntl";
import { NETWORK_STATES } from "#core/states";
import type { RootState } from "#state/RootState";
import { Body2 } from "../text/Typography";
import { processError } from "./processError";

interface FormErrorProps {
  /** Error from the last submission. If it has a `skipProcessError` property, its `error` is shown unchanged. */
  error?: unknown;
  formName?: string;
}

interface DisplayedError {
  error?: MessageDescriptor | ReactNode;
  values?: { mdcKey?: string };
}

/** Message that explains why the form couldn't be submitted. It takes focus so that the guest notices it. */
export function FormError({ error, formName }: FormErrorProps) {
  const { formatMessage } = useIntl();
  const offShip = useSelector(({ app }: RootState) => app.network !== NETWORK_STATES.SHIP);
  const messageRef = useRef<HTMLElement>(null);

  const isAlreadyProcessed = typeof error === "object" && error !== null && "skipProcessError" in error;
  const displayedError = (isAlreadyProcessed ? error : processError(error, { formName, offShip })) as
    | DisplayedError
    | undefined;
  const displayedMessage = isMessage(displayedError?.error)
    ? formatMessage(displayedError.error, displayedError.values)
    : displayedError?.error;
  const hasMessage =
    (typeof displayedMessage === "string" && displayedMessage !== "") || isValidElement(displayedMessage);
  const { mdcKey } = displayedError?.values ?? {};

  // biome-ignore lint/correctness/useExhaustiveDependencies: focus each new message
  useEffect(() => {
    messageRef.current?.focus({ preventScroll: true });
    messageRef.current?.scrollIntoView?.({ block: "center" });
  }, [hasMessage && displayedMessage, mdcKey]);

  if (!hasMessage) return null;
  return (
    <Body2
      component="div"
      align="center"
      color="error"
      margin="0 0 1rem"
      id="formerror"
      data-testid="error"
      tabIndex={-1}
      style={{ outline: "none" }}
      ref={messageRef}
    >
      {formatMessage(appMessages.displayError, { error: displayedMessage, mdcKey, mdcKeyCount: mdcKey ? 1 : 0 })}
    </Body2>
  );
}
