import { useLayoutEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { brandAssetFolder } from "#core/brandAssetFolder";
import { FEATURE_STATES } from "#core/states";
import { fetchAnchorPageAction } from "#state/actions/content";
import { getShorexTicket } from "#state/actions/excursions";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectNextBookingDisembark } from "#state/selectors/bookings";
import { AnchorPage } from "#ui/content/AnchorPage";
import { useFeatureState } from "#ui/hooks/useFeatureState";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { PageContainer } from "#ui/layout/PageContainer";
import { AddBookingModal } from "#ui/overlays/AddBookingModal";
import { RedirectModal } from "#ui/overlays/RedirectModal";
import { useFetchBoardingPasses } from "../useFetchBoardingPasses";
import { Wallet } from "./Wallet";

const { AUTHENTICATED, PRE_BOARDING, ON_SHIP_AUTH, OFF_SHIP_AUTH, NO_NETWORK_AUTH, ON_SHIP_NO_MATCH, ON_SHIP_UNAUTH } =
  FEATURE_STATES;

/** Page with all passes and tickets that the guest has to show during the voyage. */
export function WalletPage() {
  const dispatch = useDispatch();
  const featureState = useFeatureState();
  const { EMBARKATION_CARD } = useSelector(selectFeatureFlags);
  const bookingNumber = useSelector(selectNextBookingDisembark)?.bookingNumber;

  useFetchBoardingPasses(bookingNumber);
  useLayoutEffect(() => {
    dispatch(fetchAnchorPageAction(brandAssetFolder, "account_wallet"));
    dispatch(getShorexTicket());
  }, [dispatch]);

  // At the pier, guests open their boarding pass from the home page's embarkation card. Without that card, they need
  // the wallet.
  if (featureState === PRE_BOARDING && !EMBARKATION_CARD) return <GuestWallet />;
  switch (featureState) {
    case AUTHENTICATED:
    case ON_SHIP_AUTH:
    case OFF_SHIP_AUTH:
    case NO_NETWORK_AUTH:
      return <GuestWallet />;
    case ON_SHIP_NO_MATCH:
      return <AddBookingModal />;
    case ON_SHIP_UNAUTH:
      return <RedirectModal />;
    default:
      return <AnchorPage pageRoot={brandAssetFolder} pageId="account_wallet" />;
  }
}

function GuestWallet() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.myWallet), formatMessage(appMessages.myAccount));
  return (
    <PageContainer>
      <Wallet />
    </PageContainer>
  );
}
