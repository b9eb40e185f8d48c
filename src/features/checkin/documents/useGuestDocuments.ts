import { useMemo } from "react";
import { useSelector } from "react-redux";
import { useParams } from "react-router";
import { selectCheckin, selectCheckinGuests } from "#state/selectors/checkin";
import { allowedDocumentCodes } from "./travelDocuments";

/** The guest of the path: the document on file, those that may be chosen, and where the steps lie. */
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
