import { useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { Navigate, Outlet, useParams } from "react-router";
import { olciGuestSelection, refreshOlciData } from "#state/actions/checkin";
import type { RootState } from "#state/RootState";
import { selectIsWaitingForAny } from "#state/selectors/app";
import { selectCheckinGuests, selectOlciSelectedGuest } from "#state/selectors/checkin";
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";

/**
 * One guest's steps. Saves go to the selected guest, and forms are filled when they are first drawn: so a step waits
 * until the guest of its path is the selected one and the record has come.
 */
export function StepArea() {
  const dispatch = useDispatch();
  const { guestIndex = "", "*": step } = useParams();
  const guest = useSelector((state: RootState) => selectCheckinGuests(state)[Number(guestIndex)]);
  const isSelected = useSelector((state: RootState) => selectOlciSelectedGuest(state) === Number(guestIndex));
  const isFetching = useSelector((state: RootState) => selectIsWaitingForAny(state, [refreshOlciData.type]));
  // A fetch that starts later leaves the step, and what was typed there, as it is.
  const [hasRecord, setHasRecord] = useState(!isFetching);
  if (!hasRecord && !isFetching) setHasRecord(true);

  useEffect(() => {
    if (guest && !isSelected) dispatch(olciGuestSelection(guestIndex));
  }, [dispatch, guest, guestIndex, isSelected]);

  if (!hasRecord) return <LoadingOverlay display />;
  if (!guest) return <Navigate to="/checkin/select" replace />;
  return isSelected && <Outlet key={step} />;
}
