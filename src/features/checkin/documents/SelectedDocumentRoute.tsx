import { Navigate, useLocation } from "react-router";
import { TRAVEL_DOCUMENT_OPTIONS } from "./travelDocumentOptions";
import { useGuestDocuments } from "./useGuestDocuments";

/** The form that was chosen in the older menu. */
export function SelectedDocumentRoute() {
  const { state } = useLocation();
  const { steps } = useGuestDocuments();
  const chosen = TRAVEL_DOCUMENT_OPTIONS.find(({ segment }) => segment && segment === state?.form);
  return chosen?.form ? <chosen.form /> : <Navigate to={`${steps}/travelDocumentMenu`} replace />;
}
