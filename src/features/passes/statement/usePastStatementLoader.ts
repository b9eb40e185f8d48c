import { useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useLocation, useNavigate } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { canShareFiles } from "#native/files/shareFile";
import { selectInvoice, selectTollardId } from "#state/selectors/account";
import { globalAlertActions } from "#state/slices/modals";
import type { CruiseBooking } from "#state/types/account";
import { useDispatchWithRetry } from "#ui/hooks/useDispatchWithRetry";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { clearInvoice, getStatementPdfAction, loadPastInvoice } from "../actions";
import { selectCanLoadPastStatement } from "./selectCanLoadPastStatement";

const CHARGES_ACTION_TYPES = [loadPastInvoice.type];
const PDF_ACTION_TYPES = [getStatementPdfAction.type];

/**
 * Next step after the charges of a statement have been loaded. The "View" button opens the statement. The PDF button
 * first checks the charges, because a statement without charges has no PDF.
 */
type PendingStep = "open" | "check charges" | "get PDF";

/** Loads the charges and PDFs of past statements. `shownCruise` is the voyage whose statement is open. */
export function usePastStatementLoader(shownCruise?: CruiseBooking) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const navigate = useNavigate();
  const { pathname } = useLocation();
  const tollardId = useSelector(selectTollardId) ?? "";
  const canLoadStatement = useSelector(selectCanLoadPastStatement);
  const isLoadingCharges = useIsWaitingFor(CHARGES_ACTION_TYPES);
  const isWaitingForPdf = useIsWaitingFor(PDF_ACTION_TYPES);
  const { send, isHeldBack } = useDispatchWithRetry(getStatementPdfAction.type);

  // The store holds the charges of one cruise at a time: those of `loadedCruise`, which may still be loading.
  const invoice = useSelector(selectInvoice);
  const [loadedCruise, setLoadedCruise] = useState<CruiseBooking>();
  const [pendingStep, setPendingStep] = useState<PendingStep>();

  const loadCharges = (cruise: CruiseBooking, nextStep?: PendingStep) => {
    setLoadedCruise(cruise);
    setPendingStep(nextStep);
    dispatch(clearInvoice());
    dispatch(loadPastInvoice(cruise.bookingNumber, tollardId));
  };
  const showStatement = (cruise: CruiseBooking) => navigate(pathname, { state: { cruise } });
  const requestPdf = () => {
    if (!loadedCruise || !canShareFiles()) return;
    send(getStatementPdfAction({ bookingNumber: loadedCruise.bookingNumber, tollardId }));
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once for each response
  useEffect(() => {
    if (!invoice || !pendingStep || !loadedCruise) return;
    const isCheckingCharges = pendingStep === "check charges";
    if (isCheckingCharges && invoice.error) {
      setPendingStep(undefined);
      dispatch(
        globalAlertActions.openGlobalAlert({
          title: formatMessage(appMessages.statementPdfErrorTitle),
          message: formatMessage(appMessages.statementPdfErrorMessage),
        }),
      );
    } else if (isCheckingCharges && invoice.invoice?.transactions?.length) {
      setPendingStep(canShareFiles() ? "get PDF" : undefined);
      requestPdf();
    } else {
      // Open the statement, because the guest tapped "View", or because there is no PDF and the statement explains why.
      setPendingStep(undefined);
      if (!shownCruise) showStatement(loadedCruise);
    }
  }, [invoice]);

  // Charges may be missing after a page reload, after the guest has navigated forward from the list, or when a sync has
  // cleared the store.
  const neededCruise = shownCruise ?? (pendingStep && pendingStep !== "get PDF" ? loadedCruise : undefined);
  const isLoaded = neededCruise?.bookingNumber === loadedCruise?.bookingNumber && (!!invoice || isLoadingCharges);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the others don't change which charges are missing
  useEffect(() => {
    if (neededCruise && canLoadStatement && !isLoaded) loadCharges(neededCruise, shownCruise ? undefined : pendingStep);
  }, [neededCruise, canLoadStatement, isLoaded]);

  return {
    statement: invoice,
    isLoading: pendingStep === "open" || isWaitingForPdf || isHeldBack || (!!shownCruise && isLoadingCharges),
    /** Booking number of the voyage whose charges are being checked for a PDF. */
    pdfLoadingFor: pendingStep === "check charges" ? loadedCruise?.bookingNumber : undefined,
    requestPdf,
    viewStatement: (cruise: CruiseBooking) => {
      if (canLoadStatement) loadCharges(cruise, "open");
    },
    checkChargesAndRequestPdf: (cruise: CruiseBooking) => {
      if (canLoadStatement) loadCharges(cruise, "check charges");
    },
  };
}
