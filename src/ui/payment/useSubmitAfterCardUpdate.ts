import { useEffect, useRef, useState } from "react";
import { useDispatch } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { openErrorToastMessage } from "#state/actions/toasts";

/**
 * If the gateway doesn't confirm the card details in this time, the form isn't submitted. Otherwise, the gateway
 * could charge the previous card.
 */
const MAX_DELAY_MS = TIME_CONSTANTS.THIRTY_SECONDS_MS;

/**
 * Delays the submission of a payment form until the gateway has confirmed the guest's latest input. Otherwise, a guest
 * who corrects the card and immediately taps the button would submit the previous card details. `isUpdating` comes from
 * the payment session. While a submission is delayed, `isHeldBack` is true.
 */
export function useSubmitAfterCardUpdate<Values>(isUpdating: boolean, submit: (values: Values) => void) {
  const dispatch = useDispatch();
  const latestSubmit = useRef(submit);
  latestSubmit.current = submit;
  const [heldBack, setHeldBack] = useState<{ values: Values }>();
  useEffect(() => {
    if (!heldBack) return;
    if (!isUpdating) {
      setHeldBack(undefined);
      latestSubmit.current(heldBack.values);
      return;
    }
    const timer = setTimeout(() => {
      setHeldBack(undefined);
      dispatch(openErrorToastMessage(appMessages.networkProblem.defaultMessage));
      // Send the card details to the gateway again. Otherwise, every further attempt would fail, too, unless the guest
      // changes them.
      window.PaymentSession?.updateSessionFromForm("card");
    }, MAX_DELAY_MS);
    return () => clearTimeout(timer);
  }, [heldBack, isUpdating, dispatch]);
  const submitAfterUpdate = (values: Values) => (isUpdating ? setHeldBack({ values }) : submit(values));
  return { submit: submitAfterUpdate, isHeldBack: !!heldBack };
}
