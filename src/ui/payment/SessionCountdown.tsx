import { useEffect, useRef, useState } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { toTitleCase } from "#core/text";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { useInterval } from "../hooks/useInterval";
import { NativeModal } from "../overlays/NativeModal";

interface Props {
  /** Time limit for the purchase, in seconds. */
  timeS: number;
  /** Called after the time has expired and the guest has closed the alert. Should navigate away from the page. */
  action: () => void;
  /** Called when the time expires, before the alert opens. The caller can still set `isPaying` to delay the alert. */
  onEnd?: () => void;
  /** Whether the gateway has ended the session early. */
  sessionExpired?: boolean;
  /**
   * Whether a payment is running. The alert waits for its response, which decides whether the guest has to start again.
   */
  isPaying?: boolean;
}

const WARNING_SECONDS_BEFORE_END = 120;

/**
 * Returns the remaining seconds. They are calculated from the clock, because phones pause timers while the guest uses
 * another app, e.g. to look up the card number.
 */
function useSecondsLeft(seconds: number) {
  const startTime = useRef(Date.now());
  const getSecondsLeft = () =>
    Math.max(0, seconds - Math.floor((Date.now() - startTime.current) / TIME_CONSTANTS.ONE_SECOND_MS));
  const [secondsLeft, setSecondsLeft] = useState(getSecondsLeft);
  useInterval(() => setSecondsLeft(getSecondsLeft()), TIME_CONSTANTS.ONE_SECOND_MS);
  return secondsLeft;
}

/** Countdown for completing a purchase. Shows a warning two minutes before the end, and an alert when time runs out. */
export function SessionCountdown({ timeS, action, onEnd, sessionExpired, isPaying }: Props) {
  const { formatMessage } = useIntl();
  const countedSeconds = useSecondsLeft(timeS);
  const secondsLeft = sessionExpired ? 0 : countedSeconds;
  const isEndingSoon = secondsLeft <= WARNING_SECONDS_BEFORE_END;
  const [isWarningDue, setIsWarningDue] = useState(false);
  useEffect(() => {
    if (isEndingSoon) setIsWarningDue(true);
  }, [isEndingSoon]);
  const hasEnded = secondsLeft === 0;
  const [isEndAlertDue, setIsEndAlertDue] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: run once each time the session expires
  useEffect(() => {
    if (hasEnded) onEnd?.();
    setIsEndAlertDue(hasEnded);
  }, [hasEnded]);

  const alertProps = { type: "ALERT", buttons: { ok: { label: formatMessage(appMessages.ok) } } } as const;
  const minutes = Math.floor(secondsLeft / 60) % 60;
  const seconds = secondsLeft % 60;
  return (
    <>
      {!hasEnded && toTitleCase(formatMessage(appMessages.countDown, { minutes, seconds }))}
      <NativeModal
        {...alertProps}
        isOpen={isWarningDue && !hasEnded}
        message={formatMessage(appMessages.twoMinLeft)}
        onButtonPress={() => setIsWarningDue(false)}
      />
      <NativeModal
        {...alertProps}
        isOpen={isEndAlertDue && !isPaying}
        message={formatMessage(appMessages.sessionExpired)}
        onButtonPress={action}
      />
    </>
  );
}
