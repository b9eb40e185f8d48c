import { DateTime } from "luxon";
import { useEffect, useRef, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useLocation, useNavigate } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { canShareFiles } from "#native/shareFile";
import { selectInvoice, selectTollardId } from "#state/selectors/account";
import { selectBookingsByTime } from "#state/selectors/bookings";
import type { CruiseBooking } from "#state/shapes/account";
import { globalAlertActions } from "#state/slices/modals";
import { focusPageTitle } from "#ui/hooks/focusPageTitle";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { usePatientDispatch } from "#ui/hooks/usePatientDispatch";
import { clearInvoice, getStatementPdfAction, loadPastInvoice } from "../actions";
import { listPastStatements } from "../model/listPastStatements";
import { selectCanLoadPastStatement } from "../selectCanLoadPastStatement";
import { FinalStatement } from "./FinalStatement";
import { PastStatementList } from "./PastStatementList";
import { StatementLoadingOverlay } from "./StatementLoadingOverlay";

const CHARGES = [loadPastInvoice.type];
const PDF = [getStatementPdfAction.type];

/**
 * What the guest has asked for last: to read an account, or to keep it. Which accounts have a PDF only their charges
 * tell, so they are fetched first.
 */
type Task = "read" | "check charges" | "get PDF";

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
  const canLoad = useSelector(selectCanLoadPastStatement);
  const isAsking = useIsWaitingFor(CHARGES);
  const isPdfWaiting = useIsWaitingFor(PDF);
  const { send, isHeldBack } = usePatientDispatch(getStatementPdfAction.type);
  const [cruise, setCruise] = useState<CruiseBooking>();
  const [task, setTask] = useState<Task>();
  const navigate = useNavigate();
  const { pathname, state } = useLocation();
  const shown = (state as { cruise?: CruiseBooking } | null)?.cruise;
  const isShown = shown?.bookingNumber === cruise?.bookingNumber;

  const title = shown ? appMessages.viewStatement : appMessages.onboardStatement;
  usePageTitle(formatMessage(title), formatMessage(appMessages.myAccount));

  const open = (chosen: CruiseBooking, next: Task) => {
    // The call wouldn't be made, and the page would wait for it forever.
    if (!canLoad) return;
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
      if (!isShown) navigate(pathname, { state: { cruise } });
    }
  }, [invoice]);

  // A sync that ends the voyage empties the state, and what is read here with it.
  const isLost = !invoice && !isAsking && task !== "get PDF";
  // biome-ignore lint/correctness/useExhaustiveDependencies: after a reload, forward from the list, or when it is lost
  useEffect(() => {
    if (shown && !isShown) open(shown, "read");
    else if (cruise && isLost && (shown || task)) open(cruise, task ?? "read");
  }, [shown, canLoad, isLost]);

  const isFirst = useRef(true);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another view is another page to a screen reader
  useEffect(() => {
    if (!isFirst.current) focusPageTitle();
    isFirst.current = false;
  }, [shown]);

  const isLoading = task === "read" || isPdfWaiting || isHeldBack;
  return (
    <>
      <StatementLoadingOverlay loading={isLoading} />
      {!isLoading && shown && <FinalStatement cruise={shown} statement={invoice} onPdf={requestPdf} />}
      {!isLoading && !shown && (
        <PastStatementList
          years={listPastStatements(past, DateTime.now())}
          pdfLoadingFor={task === "check charges" ? cruise?.bookingNumber : undefined}
          onView={(chosen) => open(chosen, "read")}
          onPdf={(chosen) => open(chosen, "check charges")}
        />
      )}
    </>
  );
}
