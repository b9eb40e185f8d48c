import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { Navigate, useLocation } from "react-router";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { anchorImageSrc } from "#core/contentUrls";
import { formatPrice } from "#core/money";
import { FEATURE_STATES, type FeatureState } from "#core/states";
import { routerReplace } from "#state/actions/router";
import { selectPrincipal, selectUserEmbarkation } from "#state/selectors/account";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { selectShipTime } from "#state/selectors/ship";
import { bountivaModalActions } from "#state/slices/modals";
import { StatusBanner } from "#ui/alerts/StatusBanner";
import { Button } from "#ui/buttons/Button";
import { ErrorFallback } from "#ui/errors/ErrorFallback";
import { useBackButtonRedirect } from "#ui/hooks/useBackButtonRedirect";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { HeroPage } from "#ui/layout/HeroPage";
import { PageColumn } from "#ui/layout/PageColumn";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { AddBookingModal } from "#ui/overlays/AddBookingModal";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { formatPackageTitle, formatPackageTotal, getPackageDeadline, isPackageOfferExpired } from "./offerRules";
import { PackageConfirmationModal } from "./PackageConfirmationModal";
import { PackageGuestList } from "./PackageGuestList";
import { PackagePriceHeader } from "./PackagePriceHeader";
import { PackagePurchaseDrawer } from "./PackagePurchaseDrawer";
import { bountivaActions, bvzStatusActions } from "./reducers";
import {
  selectAllPackageGuestsPurchased,
  selectPackageBuyNowOpen,
  selectPackageConfirmationOpen,
  selectPackageContent,
  selectPackageEligibleNotPurchased,
  selectPackageStatus,
  selectPackageStatusError,
} from "./selectors";

const { OFF_SHIP_AUTH, ON_SHIP_NO_MATCH, ON_SHIP_UNAUTH, UNAUTHENTICATED } = FEATURE_STATES;
const STATES_WITHOUT_PRICE: readonly FeatureState[] = [UNAUTHENTICATED, ON_SHIP_UNAUTH, ON_SHIP_NO_MATCH];

/**
 * Guide for joining the ship's Wi-Fi. Guests on another network are redirected to it, because the package can only be
 * bought from the ship's servers.
 */
const WIFI_GUIDE_PATH = "/content/offline/guide/connectWiFi";

const PACKAGE_CALLS = [bountivaActions.fetchBountiva.type, bvzStatusActions.getBvzStatus.type];

/** Analytics values for a tap on "Buy now" by a guest who can't buy the package yet. */
const BLOCKED_REASONS: Partial<Record<FeatureState, string>> = {
  [UNAUTHENTICATED]: "blocked-login",
  [ON_SHIP_UNAUTH]: "blocked-login",
  [ON_SHIP_NO_MATCH]: "blocked-no-booking",
};

/**
 * Page where a guest on board buys the all-inclusive package for all guests on the booking. No brand has a route to
 * this page yet.
 */
export function PackagePage() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.bountivaPackage));
  const dispatch = useDispatch();
  const featureState = useSelector(selectUserFeatureState);
  const isPackageOffered = !!useSelector(selectFeatureFlags).BVZ_ONBOARD;
  const hasStatusFetchFailed = useSelector(selectPackageStatusError);
  const isLoading = useIsWaitingFor(PACKAGE_CALLS);
  useBackButtonRedirect();

  useEffect(() => {
    dispatch(bountivaActions.fetchBountiva());
    dispatch(bvzStatusActions.getBvzStatus());
  }, [dispatch]);
  useEffect(() => {
    if (!isPackageOffered) dispatch(routerReplace("/"));
  }, [isPackageOffered, dispatch]);

  if (featureState === ON_SHIP_NO_MATCH) return <AddBookingModal />;
  if (featureState === OFF_SHIP_AUTH) return <Navigate to={WIFI_GUIDE_PATH} replace />;
  if (!isLoading && hasStatusFetchFailed) {
    return (
      <ErrorFallback
        error={new Error("Unable to load BVZ content")}
        resetErrorBoundary={() => dispatch(bvzStatusActions.getBvzStatus())}
      />
    );
  }
  return <PackageOffer />;
}

function PackageOffer() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { pathname } = useLocation();
  const { trackButtonClick } = useAdobeAnalytics();
  const featureState = useSelector(selectUserFeatureState);
  const [content] = useSelector(selectPackageContent);
  const principal = useSelector(selectPrincipal);
  const days = useSelector(selectPackageStatus).find(({ fidelioId }) => fidelioId === principal)?.numberDaysOnShip;
  const haveAllPurchased = useSelector(selectAllPackageGuestsPurchased);
  const eligibleGuests = useSelector(selectPackageEligibleNotPurchased);
  const embarkation = useSelector(selectUserEmbarkation);
  const shipTime = useSelector(selectShipTime);
  const isPurchaseDrawerOpen = useSelector(selectPackageBuyNowOpen);
  const isConfirmationOpen = useSelector(selectPackageConfirmationOpen);
  const isLoading = useIsWaitingFor(PACKAGE_CALLS);

  const packageName = formatPackageTitle(formatMessage(appMessages.bountivaPackage), days);
  const rate = content?.rate;
  const price = STATES_WITHOUT_PRICE.includes(featureState)
    ? {}
    : { priceLabel: content?.priceLabel, rateFormatted: rate === undefined ? undefined : formatPrice(rate) };
  const deadline = getPackageDeadline(embarkation?.embarkDate, content, shipTime);
  const hasOfferExpired = isPackageOfferExpired(deadline, shipTime);
  const expiryMessage = hasOfferExpired ? appMessages.offersExpiredOn : appMessages.offersExpiresOn;
  const deadlineDate = deadline?.toFormat("MMMM d, yyyy 'at' h:mm a") ?? "";

  const openPurchaseDrawer = () => {
    const blockedReason = BLOCKED_REASONS[featureState];
    trackButtonClick("bountiva:buy now", blockedReason ?? "open-modal", getAnalyticsPageInfo(pathname).name);
    if (!blockedReason) dispatch(bountivaModalActions.setBuyNowModalState(true));
  };
  return (
    <>
      <LoadingOverlay display={isLoading} />
      <HeroPage
        height="30vh"
        images={[anchorImageSrc(content?.image)]}
        action={
          <Button
            kind="PRIMARY_CTA"
            type="button"
            data-testid="bountiva-buyNow-cta"
            disabled={haveAllPurchased || !eligibleGuests.length || isLoading}
            onClick={openPurchaseDrawer}
          >
            {appMessages.buyNow && formatMessage(appMessages.buyNow)}
          </Button>
        }
      >
        <PageColumn>
          {!isLoading && haveAllPurchased && (
            <StatusBanner variant="success" message={content?.celebrationBanner ?? ""} />
          )}
          {!isLoading && !haveAllPurchased && (
            <StatusBanner
              variant={hasOfferExpired ? "error" : "warning"}
              message={expiryMessage && formatMessage(expiryMessage, { date: deadlineDate })}
            />
          )}
          <PackagePriceHeader packageName={packageName} {...price} />
          {content?.info && (
            <div data-testid="bountiva-infoBox">
              <SanitizedHtml html={content.info} />
            </div>
          )}
          <PackageGuestList />
          {content?.body && <SanitizedHtml html={content.body} />}
        </PageColumn>
      </HeroPage>
      <PackagePurchaseDrawer
        isOpen={isPurchaseDrawerOpen}
        onClose={() => dispatch(bountivaModalActions.setBuyNowModalState(false))}
        packageDetails={{
          packageName,
          totalRate: days ? formatPackageTotal(rate, days) : undefined,
          rate,
          daysOnShip: days,
        }}
      />
      <PackageConfirmationModal isOpen={isConfirmationOpen} />
    </>
  );
}
