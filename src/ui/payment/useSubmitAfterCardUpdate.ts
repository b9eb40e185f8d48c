import { useEffect, useRef, useState } from "react";
import { TIME_CONSTANTS } from "#core/timeConstants";

/** If the gateway doesn't confirm the card details in this time, the form is submitted anyway. */
const MAX_DELAY_MS = 2 * TIME_CONSTANTS.FIVE_SECONDS_MS;

/**
 * Delays the submission of a payment form until the gateway has confirmed the guest's latest input. Otherwise, a guest
 * who corrects the card and immediately taps the button would submit the previous card details. `isUpdating` comes from
 * the payment session. While a submission is delayed, `isHeldBack` is true.
 */
export function useSubmitAfterCardUpdate<Values>(isUpdating: boolean, submit: (values: Values) => void) {
  const latestSubmit = useRef(submit);
  latestSubmit.current = submit;
  const [heldBack, setHeldBack] = useState<{ values: Values }>();
  useEffect(() => {
    if (!heldBack) return;
    const submitNow = () => {
      setHeldBack(undefined);
      latestSubmit.current(heldBack.values);
    };
    if (!isUpdating) return submitNow();
    const timer = setTimeout(submitNow, MAX_DELAY_MS);
    return () => clearTimeout(timer);
  }, [heldBack, isUpdating]);
  const submitAfterUpdate = (values: Values) => (isUpdating ? setHeldBack({ values }) : submit(values));
  return { submit: submitAfterUpdate, isHeldBack: !!heldBack };
}
