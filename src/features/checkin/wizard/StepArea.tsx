import { useEffect, useState } from "react";
import { useSelector, useStore } from "react-redux";
import { Navigate, Outlet, useParams } from "react-router";
import type { RootState } from "#state/RootState";
import { selectCheckinGuests, selectOlciSelectedGuest } from "#state/selectors/checkin";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { refreshOlciData } from "../actions";
import { selectGuest } from "../selectGuest";
import { OlciErrorModal } from "./OlciErrorModal";
import { OlciStepLayout } from "./OlciStepLayout";
import { useWizardNavigation } from "./useWizardNavigation";

/**
 * One guest's steps. Saves go to the selected guest, and forms are filled when they are first drawn: so a step waits
 * until the guest of its path is the selected one and the record has come.
 */
export function StepArea() {
  const store = useStore<RootState>();
  const wizardNavigation = useWizardNavigation();
  const { guestIndex = "" } = useParams();
  const guest = useSelector((state: RootState) => selectCheckinGuests(state)[Number(guestIndex)]);
  const isSelected = useSelector((state: RootState) => selectOlciSelectedGuest(state) === Number(guestIndex));
  const isFetchingCheckin = useIsWaitingFor([refreshOlciData.type]);
  // A fetch that starts later leaves the step, and what was typed there, as it is.
  const [hasRecord, setHasRecord] = useState(!isFetchingCheckin);
  if (!hasRecord && !isFetchingCheckin) setHasRecord(true);

  useEffect(() => {
    if (guest && !isSelected) selectGuest(store, Number(guestIndex));
  }, [store, guest, guestIndex, isSelected]);

  if (!hasRecord) return <OlciStepLayout {...wizardNavigation} />;
  if (!guest) return <Navigate to="/checkin/select" replace />;
  return (
    <>
      {isSelected && <Outlet />}
      <OlciErrorModal />
    </>
  );
}
