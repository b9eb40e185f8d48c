import { useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useLocation, useNavigate } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { canShareFiles } from "#native/files/shareFile";
import { selectTollardId } from "#state/selectors/account";
import { globalAlertActions } from "#state/slices/modals";
import type { CruiseBooking } from "#state/types/account";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { clearInvoice, getStatementPdfAction, loadPastInvoice } from "../actions";
import { selectInvoice } from "../selectors";
import { selectCanLoadPastStatement } from "./selectCanLoadPastStatement";

const CHARGES_ACTION_TYPES = [loadPastInvoice.type];
const PDF_ACTION_TYPES = [getStatementPdfAction.type];

/**
 * Next step after a tap in the list of statements:
 * - "open": load the charges, and then open the statement
 * - "check charges": load the charges before the PDF, because a statement without charges has no PDF
 * - "get PDF": wait for the PDF. If the request fails, its error replaces the charges in the store, and the statement
 *   opens to show the error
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

  // The store holds the charges of only one cruise. They belong to `requestedCruise`, and may still be loading.
  const statement = useSelector(selectInvoice);
  const [requestedCruise, setRequestedCruise] = useState<CruiseBooking>();
  const [pendingStep, setPendingStep] = useState<PendingStep>();

  const loadCharges = (cruise: CruiseBooking, nextStep?: PendingStep) => {
    setRequestedCruise(cruise);
    setPendingStep(nextStep);
    dispatch(clearInvoice());
    dispatch(loadPastInvoice(cruise.bookingNumber, tollardId));
  };
  const showStatement = (cruise: CruiseBooking) => navigate(pathname, { state: { cruise } });
  const requestPdf = () => {
    setPendingStep(canShareFiles() ? "get PDF" : undefined);
    if (!requestedCruise || !canShareFiles()) return;
    dispatch(getStatementPdfAction({ bookingNumber: requestedCruise.bookingNumber, tollardId }));
  };

  const showPdfError = () =>
    dispatch(
      globalAlertActions.openGlobalAlert({
        title: formatMessage(appMessages.statementPdfErrorTitle),
        message: formatMessage(appMessages.statementPdfErrorMessage),
      }),
    );

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once for each response
  useEffect(() => {
    if (!statement || !pendingStep || !requestedCruise) return;
    const isCheckingCharges = pendingStep === "check charges";
    if (isCheckingCharges && statement.error) {
      setPendingStep(undefined);
      showPdfError();
    } else if (isCheckingCharges && statement.invoice?.transactions?.length) {
      requestPdf();
    } else {
      // Open the statement if the guest has tapped "View", if there are no charges and so no PDF, or if the PDF
      // couldn't be loaded. In the last two cases, the statement shows a message instead of the charges.
      setPendingStep(undefined);
      if (!shownCruise) showStatement(requestedCruise);
    }
  }, [statement]);

  // Request the charges again after a page reload, after "forward" from the list, or when a sync has cleared the store.
  const needsCharges = pendingStep === "open" || pendingStep === "check charges";
  const neededCruise = shownCruise ?? (needsCharges ? requestedCruise : undefined);
  const isRequested =
    neededCruise?.bookingNumber === requestedCruise?.bookingNumber && (isLoadingCharges || !!statement);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the other values don't affect which charges are missing
  useEffect(() => {
    if (!neededCruise || !canLoadStatement || isRequested) return;
    loadCharges(neededCruise, shownCruise ? undefined : pendingStep);
  }, [neededCruise, canLoadStatement, isRequested]);

  return {
    statement,
    isLoading: pendingStep === "open" || isWaitingForPdf || (!!shownCruise && isLoadingCharges),
    /** Booking number of the voyage whose charges are being checked for a PDF. */
    pdfLoadingFor: pendingStep === "check charges" ? requestedCruise?.bookingNumber : undefined,
    requestPdf,
    viewStatement: (cruise: CruiseBooking) => {
      if (canLoadStatement) loadCharges(cruise, "open");
    },
    checkChargesAndRequestPdf: (cruise: CruiseBooking) => {
      if (canLoadStatement) loadCharges(cruise, "check charges");
    },
  };
}
