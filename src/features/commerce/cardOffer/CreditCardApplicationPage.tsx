import { useEffect, useRef } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useLocation } from "react-router";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { CREDIT_CARD_OFFER_ROUTES } from "#core/creditCardOfferRoutes";
import { logApp } from "#core/loggers";
import { FEATURE_STATES, type FeatureState } from "#core/states";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { openInAppBrowserUrl } from "#native/openInAppBrowserUrl";
import { refreshContactInfo } from "#state/actions/account";
import { routerPush, routerReplace } from "#state/actions/router";
import type { RootState } from "#state/RootState";
import { selectHasRouteAccess } from "#state/selectors/account";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { instantCreditApplicationActions, instantCreditRerouteActions } from "#state/slices/instantCredit";
import { vovodivsModalActions } from "#state/slices/modals";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { AddBookingModal } from "#ui/overlays/AddBookingModal";
import { NativeModal } from "#ui/overlays/NativeModal";
import { RedirectModal } from "#ui/overlays/RedirectModal";
import { startInstantCredit } from "./actions";
import { findOfferId } from "./referralOffers";
import { selectCreditCardApplication, selectCreditCardModalOpen, selectCreditCardOffers } from "./selectors";

const { NO_NETWORK_AUTH, OFF_SHIP_AUTH, ON_SHIP_AUTH, ON_SHIP_NO_MATCH, ON_SHIP_UNAUTH, UNAUTHENTICATED } =
  FEATURE_STATES;

/** Feature states in which this page may open. In all others, the guest is redirected to the home page. */
const INSTANT_CREDIT_ALLOWED_STATES: readonly FeatureState[] = [
  ON_SHIP_AUTH,
  ON_SHIP_NO_MATCH,
  ON_SHIP_UNAUTH,
  OFF_SHIP_AUTH,
  NO_NETWORK_AUTH,
  UNAUTHENTICATED,
];
/**
 * Feature states in which the credit card application can't start yet, because the guest isn't signed in or is offline.
 */
const INSTANT_CREDIT_WAIT_STATES: readonly FeatureState[] = [NO_NETWORK_AUTH, UNAUTHENTICATED];

const getLastPathSegment = (path: string) => path.split("/").filter(Boolean).at(-1);

/**
 * Page where the guest applies for the partner's credit card. It prepares the guest's data and opens the partner's
 * site. No brand has a route to this page yet. Its path will be `VOVODIVS_PATHNAME`.
 */
export function CreditCardApplicationPage() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const featureState = useSelector(selectUserFeatureState);
  const hasPageAccess = useSelector(selectHasCardPageAccess);
  const { error, redirectStatus } = useSelector(selectCreditCardApplication);
  const isErrorModalOpen = useSelector(selectCreditCardModalOpen);
  const offerId = useStartApplication();
  useOpenPartnerSite(redirectStatus);
  useTrackShownError(!!error && isErrorModalOpen, offerId);

  if (isErrorModalOpen) {
    return (
      <NativeModal
        type="ALERT"
        isOpen
        title={formatMessage(appMessages.sorry)}
        message={formatMessage(appMessages.somethingWentWrongOnOurEnd)}
        onButtonPress={() => {
          dispatch(vovodivsModalActions.setModalState(false));
          dispatch(routerPush("/"));
        }}
      />
    );
  }
  if (!error && !hasPageAccess) return <RedirectModal requireFullLogin />;
  return featureState === ON_SHIP_NO_MATCH ? <AddBookingModal /> : <LoadingOverlay display />;
}

const selectHasCardPageAccess = (state: RootState) => selectHasRouteAccess(state, true);

function useTrackApplicationError() {
  const { trackVovodivsError } = useAdobeAnalytics();
  const { pathname } = useLocation();
  return (type: string, message: string, details: Record<string, unknown>) =>
    trackVovodivsError(type, message, pathname, details);
}

/** Starts the credit card application once, as soon as the guest is signed in and online. Returns the offer's id. */
function useStartApplication() {
  const dispatch = useDispatch();
  const trackApplicationError = useTrackApplicationError();
  const { pathname, state } = useLocation();
  const featureState = useSelector(selectUserFeatureState);
  const hasPageAccess = useSelector(selectHasCardPageAccess);
  const offers = useSelector(selectCreditCardOffers);
  const { error } = useSelector(selectCreditCardApplication);
  const hasStartedApplicationRef = useRef(false);
  const offerFromLocation = (state as { offer?: string } | null)?.offer;
  const lastPathSegment = getLastPathSegment(pathname);
  const offerId = findOfferId(offerFromLocation ?? lastPathSegment, offers);

  useEffect(() => {
    dispatch(instantCreditApplicationActions.reset());
    dispatch(vovodivsModalActions.setModalState(false));
    hasStartedApplicationRef.current = false;
    return () => {
      dispatch(instantCreditApplicationActions.reset());
    };
  }, [dispatch]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: run only when the guest's access changes
  useEffect(() => {
    if (!INSTANT_CREDIT_ALLOWED_STATES.includes(featureState)) {
      const message = `Vovodivs access denied for feature state: ${featureState}`;
      trackApplicationError("feature-state-not-allowed", message, { featureState, hasRouteAccess: hasPageAccess });
      dispatch(routerReplace("/"));
      return;
    }
    if (featureState === ON_SHIP_NO_MATCH) {
      const isPlainPath = `/${lastPathSegment}` === CREDIT_CARD_OFFER_ROUTES.VOVODIVS_PATHNAME;
      const offerFromPath = offerFromLocation || isPlainPath ? null : (lastPathSegment ?? null);
      dispatch(instantCreditRerouteActions.setRedirect({ redirect: true, offer: offerFromPath }));
    }
    if (!hasPageAccess) {
      // `RedirectModal` asks the guest to sign in. If the guest registers instead, the app returns to this page.
      if (!error) dispatch(instantCreditRerouteActions.setReRouting(true));
      return;
    }
    if (hasStartedApplicationRef.current || INSTANT_CREDIT_WAIT_STATES.includes(featureState)) return;
    hasStartedApplicationRef.current = true;
    if (!offerId) {
      const details = { offerId: null, step: "initialization" };
      trackApplicationError("missing-offer-id", "Offer ID not found in configuration", details);
      dispatch(vovodivsModalActions.setModalState(true));
      return;
    }
    dispatch(instantCreditRerouteActions.setReRouting(false));
    dispatch(refreshContactInfo());
    dispatch(startInstantCredit(offerId));
  }, [featureState, hasPageAccess]);

  return offerId;
}

/** Opens the partner's site once its URL is known, and leaves this page five seconds later. */
function useOpenPartnerSite(redirectStatus: unknown) {
  const dispatch = useDispatch();
  useEffect(() => {
    if (typeof redirectStatus !== "string") return;
    logApp("vovodivs redirect, opening url:", redirectStatus);
    openInAppBrowserUrl(redirectStatus);
    const timer = setTimeout(() => dispatch(routerReplace("/")), TIME_CONSTANTS.FIVE_SECONDS_MS);
    return () => clearTimeout(timer);
  }, [redirectStatus, dispatch]);
}

function useTrackShownError(isErrorShown: boolean, offerId: string | undefined) {
  const trackApplicationError = useTrackApplicationError();
  // biome-ignore lint/correctness/useExhaustiveDependencies: track each failure only once
  useEffect(() => {
    if (!isErrorShown) return;
    const message = "Vovodivs application error displayed to user";
    trackApplicationError("application-error-displayed", message, { offerId, step: "error-display" });
  }, [isErrorShown]);
}
