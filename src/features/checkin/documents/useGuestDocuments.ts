import { useMemo } from "react";
import { useSelector } from "react-redux";
import { useParams } from "react-router";
import { selectCheckin } from "#state/selectors/checkin";
import { selectCheckinGuests } from "../selectors";
import { allowedDocumentCodes } from "./travelDocuments";

/**
 * Returns the guest from the URL, the guest's stored travel document, the codes of the allowed documents, and the base
 * path of the guest's wizard steps.
 */
export function useGuestDocuments() {
  const { guestIndex = "" } = useParams();
  const guest = useSelector(selectCheckinGuests)[Number(guestIndex)];
  const { allowEU, travelInitiativeType } = useSelector(selectCheckin);
  const { nationality, age } = guest ?? {};
  const allowedCodes = useMemo(
    () => allowedDocumentCodes({ allowEU, travelInitiativeType }, { nationality, age }),
    [allowEU, travelInitiativeType, nationality, age],
  );
  const [first] = guest?.immigrationDocInfos ?? [];
  return { guest, document: first?.documentType ? first : undefined, allowedCodes, steps: `/checkin/${guestIndex}` };
}
