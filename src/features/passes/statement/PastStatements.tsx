import { DateTime } from "luxon";
import { useEffect, useRef } from "react";
import { useSelector } from "react-redux";
import { useLocation } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { selectBookingsByTime } from "#state/selectors/bookings";
import type { CruiseBooking } from "#state/types/account";
import { focusPageTitle } from "#ui/hooks/focusPageTitle";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { FinalStatement } from "./FinalStatement";
import { groupPastCruisesByYear } from "./groupPastCruisesByYear";
import { PastStatementList } from "./PastStatementList";
import { StatementLoadingOverlay } from "./StatementLoadingOverlay";
import { usePastStatementLoader } from "./usePastStatementLoader";

/**
 * List of the statements of past cruises. An open statement has its own history entry so that the back button returns
 * to the list.
 */
export function PastStatements() {
  const { formatMessage } = useIntl();
  const { state } = useLocation();
  const shownCruise = (state as { cruise?: CruiseBooking } | null)?.cruise;
  const title = shownCruise ? appMessages.viewStatement : appMessages.onboardStatement;
  usePageTitle(formatMessage(title), formatMessage(appMessages.myAccount));
  const { past } = useSelector(selectBookingsByTime);
  const { statement, isLoading, pdfLoadingFor, requestPdf, viewStatement, checkChargesAndRequestPdf } =
    usePastStatementLoader(shownCruise);
  useFocusTitleOnChange(shownCruise);

  return (
    <>
      <StatementLoadingOverlay loading={isLoading} />
      {!isLoading && shownCruise && <FinalStatement cruise={shownCruise} statement={statement} onPdf={requestPdf} />}
      {!isLoading && !shownCruise && (
        <PastStatementList
          years={groupPastCruisesByYear(past, DateTime.now())}
          pdfLoadingFor={pdfLoadingFor}
          onView={viewStatement}
          onPdf={checkChargesAndRequestPdf}
        />
      )}
    </>
  );
}

/** Moves focus to the page's title when the guest opens or closes a statement. */
function useFocusTitleOnChange(shownCruise?: CruiseBooking) {
  const isFirstRender = useRef(true);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the title of the new page needs focus
  useEffect(() => {
    if (!isFirstRender.current) focusPageTitle();
    isFirstRender.current = false;
  }, [shownCruise]);
}
