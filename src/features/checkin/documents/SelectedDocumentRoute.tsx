import { Navigate, useLocation } from "react-router";
import { TRAVEL_DOCUMENT_OPTIONS } from "./travelDocumentOptions";
import { useGuestDocuments } from "./useGuestDocuments";

/** Form for the kind of document that the guest has selected in `TravelDocumentMenu`. */
export function SelectedDocumentRoute() {
  const { state } = useLocation();
  const { steps } = useGuestDocuments();
  const selectedOption = TRAVEL_DOCUMENT_OPTIONS.find(({ segment }) => segment && segment === state?.form);
  return selectedOption?.form ? <selectedOption.form /> : <Navigate to={`${steps}/travelDocumentMenu`} replace />;
}
