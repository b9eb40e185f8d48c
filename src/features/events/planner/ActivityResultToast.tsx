import { keyframes } from "@emotion/react";
import styled from "@emotion/styled";
import { useEffect, useRef, useState } from "react";
import { createPortal } from "react-dom";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { TIME_CONSTANTS } from "#core/timeConstants";
import type { RootState } from "#state/RootState";
import { selectScheduleByType } from "#state/selectors/schedule";
import { CheckmarkSolidIcon } from "#ui/icons/CheckmarkSolidIcon";
import { WarningIcon } from "#ui/icons/WarningIcon";
import { LAYERS } from "#ui/styles/layers";
import { safeAreaInsets } from "#ui/styles/safeAreaInsets";
import { Body2 } from "#ui/text/Typography";
import { EVENT_ACTIVITY_ACTIONS, eventActivitiesStatusActions } from "../myEvents/eventActivities";

/** Toast that appears for three seconds after an activity has been added to or removed from the guest's itinerary. */
export function ActivityResultToast() {
  const { formatMessage } = useIntl();
  const kind = useLatestResult();
  if (!kind) return null;
  const isSuccess = kind === "success";
  // Render the toast into the body so that it is at the bottom of the screen instead of the bottom of the day's card.
  return createPortal(
    <EventActivityToast role="alert" data-kind={kind}>
      <Body2 component="span" color="inherit" bold>
        {formatMessage(isSuccess ? appMessages.addedToYourItinerary : appMessages.removedFromYourItinerary)}
      </Body2>
      {isSuccess ? <CheckmarkSolidIcon /> : <WarningIcon />}
    </EventActivityToast>,
    document.body,
  );
}

/**
 * Returns the toast's style for three seconds after a change: "success" (green) if an activity was added, "error" (red)
 * if it was removed.
 */
function useLatestResult() {
  const dispatch = useDispatch();
  const activityStatuses = useSelector((state: RootState) => state.app.eventActivities.status);
  const savedEventItems = useSelector(selectScheduleByType).EVENT;
  // Store an object, because each new object restarts the timer, even if the result is the same as before.
  const [latestResult, setLatestResult] = useState<{ kind: "success" | "error" }>();
  // When the page opens, the store may still contain earlier results. Don't show them.
  const isFirstRunRef = useRef(true);

  useEffect(() => {
    for (const [id, { isSuccess, eventAction }] of Object.entries(activityStatuses)) {
      if (!isSuccess) continue;
      const isAdded = eventAction === EVENT_ACTIVITY_ACTIONS.ADD;
      // A removal counts as successful even before the server has responded, so also check that the event is gone.
      const isSaved = savedEventItems.some(({ event }) => event?.id === id);
      if (!isFirstRunRef.current && (isAdded || !isSaved)) setLatestResult({ kind: isAdded ? "success" : "error" });
      dispatch(eventActivitiesStatusActions.completeEventActivityAction({ id }));
    }
    isFirstRunRef.current = false;
  }, [activityStatuses, savedEventItems, dispatch]);

  useEffect(() => {
    if (!latestResult) return;
    const timer = setTimeout(() => setLatestResult(undefined), TIME_CONSTANTS.THREE_SECONDS_MS);
    return () => clearTimeout(timer);
  }, [latestResult]);
  return latestResult?.kind;
}

const slideIn = keyframes({ from: { transform: "translateX(100%)" } });
const { footer, systemColors } = brandTheme;

const EventActivityToast = styled.div({
  position: "fixed",
  right: "1rem",
  bottom: `calc(${footer.height} + 1rem + ${safeAreaInsets.bottom})`,
  // The drawer for an activity's options must cover the toast.
  zIndex: LAYERS.footer,
  display: "flex",
  alignItems: "center",
  gap: "0.75rem",
  padding: "0.75rem 1rem",
  borderRadius: "4px",
  background: systemColors.greenBackground,
  color: systemColors.green,
  boxShadow: "0 4px 16px rgba(51, 51, 51, 0.3)",
  animation: `${slideIn} 0.25s ease-out`,
  "&[data-kind=error]": { background: systemColors.redSupportTwo, color: systemColors.red },
  "@media (prefers-reduced-motion: reduce)": { animation: "none" },
});
