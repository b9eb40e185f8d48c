import { useEffect, useRef, useState } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { toTitleCase } from "#core/text";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { useInterval } from "../hooks/useInterval";
import { NativeModal } from "../overlays/NativeModal";

interface Props {
  /** Seconds that the guest has. */
  timeS: number;
  /** Leads the guest away once the time is up. */
  action: () => void;
  /** Runs when the time is up, before the guest hears of it: `isPaying` may still become true. */
  onEnd?: () => void;
  /** The gateway has ended the session before the time. */
  sessionExpired?: boolean;
  /** The answer tells whether the guest has to start again: the end of the time says nothing until it has come. */
  isPaying?: boolean;
}

const WARNING_SECONDS_BEFORE_END = 120;

/** Time is counted by the clock: a phone stops the timers while the guest looks up the card elsewhere. */
function useSecondsLeft(seconds: number) {
  const start = useRef(Date.now());
  const count = () => Math.max(0, seconds - Math.floor((Date.now() - start.current) / TIME_CONSTANTS.ONE_SECOND_MS));
  const [left, setLeft] = useState(count);
  useInterval(() => setLeft(count()), TIME_CONSTANTS.ONE_SECOND_MS);
  return left;
}

/** The time left to complete a purchase. It warns two minutes before the end and ends the purchase. */
export function SessionCountdown({ timeS, action, onEnd, sessionExpired, isPaying }: Props) {
  const { formatMessage } = useIntl();
  const countedSeconds = useSecondsLeft(timeS);
  const left = sessionExpired ? 0 : countedSeconds;
  const isEndingSoon = left <= WARNING_SECONDS_BEFORE_END;
  const [isWarningDue, setIsWarningDue] = useState(false);
  useEffect(() => {
    if (isEndingSoon) setIsWarningDue(true);
  }, [isEndingSoon]);
  const hasEnded = left === 0;
  const [isEndAlertDue, setIsEndAlertDue] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each end
  useEffect(() => {
    if (hasEnded) onEnd?.();
    setIsEndAlertDue(hasEnded);
  }, [hasEnded]);

  const alert = { type: "ALERT", buttons: { ok: { label: formatMessage(appMessages.ok) } } } as const;
  const minutes = Math.floor(left / 60) % 60;
  const seconds = left % 60;
  return (
    <>
      {!hasEnded && toTitleCase(formatMessage(appMessages.countDown, { minutes, seconds }))}
      <NativeModal
        {...alert}
        isOpen={isWarningDue && !hasEnded}
        message={formatMessage(appMessages.twoMinLeft)}
        onButtonPress={() => setIsWarningDue(false)}
      />
      <NativeModal
        {...alert}
        isOpen={isEndAlertDue && !isPaying}
        message={formatMessage(appMessages.sessionExpired)}
        onButtonPress={action}
      />
    </>
  );
}
