import { useEffect } from "react";
import { useSelector } from "react-redux";
import { useParams } from "react-router";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectUserIsPreCruise } from "#state/selectors/bookings";
import { useGoBack } from "#ui/overlays/useGoBack";
import { SpaBooking } from "./SpaBooking";

/** For guests before their voyage, and on board where the spa takes bookings by the app. */
export function SpaBookingPage() {
  const isPreCruise = useSelector(selectUserIsPreCruise);
  const isBookingOpenOnBoard = !!useSelector(selectFeatureFlags).OSW_SPA_UI;
  const { treatmentID = "" } = useParams();
  const goBack = useGoBack();
  const isOpen = isPreCruise || isBookingOpenOnBoard;
  useEffect(() => {
    if (!isOpen) goBack();
  }, [isOpen, goBack]);
  // Another treatment, or the guest's coming on board, begins anew.
  return isOpen && <SpaBooking key={`${treatmentID}-${isPreCruise}`} isPreCruise={isPreCruise} />;
}
