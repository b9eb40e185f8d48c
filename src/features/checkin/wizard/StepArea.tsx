import { useEffect, useState } from "react";
import { useSelector, useStore } from "react-redux";
import { Navigate, Outlet, useParams } from "react-router";
import type { RootState } from "#state/RootState";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { refreshOlciData } from "../actions";
import { selectGuest } from "../selectGuest";
import { selectCheckinGuests, selectOlciSelectedGuest } from "../selectors";
import { OlciErrorModal } from "./OlciErrorModal";
import { OlciStepLayout } from "./OlciStepLayout";
import { useWizardNavigation } from "./useWizardNavigation";

/**
 * Whether the check-in has loaded. Stays true during later fetches, which would otherwise close the step while the guest
 * is typing.
 */
function useHasLoadedCheckin() {
  const isFetchingCheckin = useIsWaitingFor([refreshOlciData.type]);
  const [hasLoaded, setHasLoaded] = useState(!isFetchingCheckin);
  if (!hasLoaded && !isFetchingCheckin) setHasLoaded(true);
  return hasLoaded;
}

/**
 * Parent route for a guest's wizard steps. A step renders only after the check-in has loaded and the guest from the URL
 * is selected, because forms read their initial values on the first render, and saves apply to the selected guest.
 */
export function StepArea() {
  const store = useStore<RootState>();
  const wizardNavigation = useWizardNavigation();
  const { guestIndex = "" } = useParams();
  const guest = useSelector((state: RootState) => selectCheckinGuests(state)[Number(guestIndex)]);
  const isSelected = useSelector((state: RootState) => selectOlciSelectedGuest(state) === Number(guestIndex));
  const hasLoadedCheckin = useHasLoadedCheckin();

  useEffect(() => {
    if (guest && !isSelected) selectGuest(store, Number(guestIndex));
  }, [store, guest, guestIndex, isSelected]);

  if (!hasLoadedCheckin) return <OlciStepLayout {...wizardNavigation} />;
  if (!guest) return <Navigate to="/checkin/select" replace />;
  return (
    <>
      {isSelected && <Outlet />}
      <OlciErrorModal />
    </>
  );
}
