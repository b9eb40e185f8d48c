import { DateTime } from "luxon";
import { useEffect, useRef, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useLocation, useNavigate } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { canShareFiles } from "#native/files/shareFile";
import { selectInvoice, selectTollardId } from "#state/selectors/account";
import { selectBookingsByTime } from "#state/selectors/bookings";
import { globalAlertActions } from "#state/slices/modals";
import type { CruiseBooking } from "#state/types/account";
import { focusPageTitle } from "#ui/hooks/focusPageTitle";
import { useDispatchWithRetry } from "#ui/hooks/useDispatchWithRetry";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { clearInvoice, getStatementPdfAction, loadPastInvoice } from "../actions";
import { FinalStatement } from "./FinalStatement";
import { groupPastCruisesByYear } from "./groupPastCruisesByYear";
import { PastStatementList } from "./PastStatementList";
import { StatementLoadingOverlay } from "./StatementLoadingOverlay";
import { selectCanLoadPastStatement } from "./selectCanLoadPastStatement";

const CHARGES_ACTION_TYPES = [loadPastInvoice.type];
const PDF = [getStatementPdfAction.type];

/**
 * What the guest has asked for last: to read an account, or to keep it. Which accounts have a PDF only their charges
 * tell, so they are fetched first.
 */
type StatementTask = "read" | "check charges" | "get PDF";

/**
 * The accounts of former voyages. One at a time fits into the state; its PDF reports its failure in the same place.
 * An open one has a place of its own in the history, so that the way back leads to the list.
 */
export function PastStatements() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const invoice = useSelector(selectInvoice);
  const { past } = useSelector(selectBookingsByTime);
  const tollardId = useSelector(selectTollardId) ?? "";
  const canLoadStatement = useSelector(selectCanLoadPastStatement);
  const isLoadingCharges = useIsWaitingFor(CHARGES_ACTION_TYPES);
  const isWaitingForPdf = useIsWaitingFor(PDF);
  const { send, isHeldBack } = useDispatchWithRetry(getStatementPdfAction.type);
  const [cruise, setCruise] = useState<CruiseBooking>();
  const [task, setTask] = useState<StatementTask>();
  const navigate = useNavigate();
  const { pathname, state } = useLocation();
  const shownCruise = (state as { cruise?: CruiseBooking } | null)?.cruise;
  const isCruiseShown = shownCruise?.bookingNumber === cruise?.bookingNumber;

  const title = shownCruise ? appMessages.viewStatement : appMessages.onboardStatement;
  usePageTitle(formatMessage(title), formatMessage(appMessages.myAccount));

  const open = (chosen: CruiseBooking, next: StatementTask) => {
    // The call wouldn't be made, and the page would wait for it forever.
    if (!canLoadStatement) return;
    setCruise(chosen);
    setTask(next);
    dispatch(clearInvoice());
    dispatch(loadPastInvoice(chosen.bookingNumber, tollardId));
  };
  const requestPdf = () => {
    if (!cruise || !canShareFiles()) return setTask(undefined);
    setTask("get PDF");
    send(getStatementPdfAction({ bookingNumber: cruise.bookingNumber, tollardId }));
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: acts on each answer once
  useEffect(() => {
    if (!invoice || !task) return;
    if (task === "check charges" && invoice.error) {
      setTask(undefined);
      dispatch(
        globalAlertActions.openGlobalAlert({
          title: formatMessage(appMessages.statementPdfErrorTitle),
          message: formatMessage(appMessages.statementPdfErrorMessage),
        }),
      );
    } else if (task === "check charges" && invoice.invoice?.transactions?.length) requestPdf();
    else {
      setTask(undefined);
      if (!isCruiseShown) navigate(pathname, { state: { cruise } });
    }
  }, [invoice]);

  // A sync that ends the voyage empties the state, and what is read here with it.
  const isInvoiceLost = !invoice && !isLoadingCharges && task !== "get PDF";
  // biome-ignore lint/correctness/useExhaustiveDependencies: after a reload, forward from the list, or when it is lost
  useEffect(() => {
    if (shownCruise && !isCruiseShown) open(shownCruise, "read");
    else if (cruise && isInvoiceLost && (shownCruise || task)) open(cruise, task ?? "read");
  }, [shownCruise, canLoadStatement, isInvoiceLost]);

  const isFirstRender = useRef(true);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another view is another page to a screen reader
  useEffect(() => {
    if (!isFirstRender.current) focusPageTitle();
    isFirstRender.current = false;
  }, [shownCruise]);

  const isLoading = task === "read" || isWaitingForPdf || isHeldBack;
  return (
    <>
      <StatementLoadingOverlay loading={isLoading} />
      {!isLoading && shownCruise && <FinalStatement cruise={shownCruise} statement={invoice} onPdf={requestPdf} />}
      {!isLoading && !shownCruise && (
        <PastStatementList
          years={groupPastCruisesByYear(past, DateTime.now())}
          pdfLoadingFor={task === "check charges" ? cruise?.bookingNumber : undefined}
          onView={(chosen) => open(chosen, "read")}
          onPdf={(chosen) => open(chosen, "check charges")}
        />
      )}
    </>
  );
}
