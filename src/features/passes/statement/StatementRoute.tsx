import { useLayoutEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useParams } from "react-router";
import { brandAssetFolder } from "#core/brandAssetFolder";
import { FEATURE_STATES } from "#core/states";
import { getParty } from "#state/actions/account";
import { fetchAnchorPageAction } from "#state/actions/content";
import { selectCurrentUser } from "#state/selectors/account";
import { selectHasPastBooking } from "#state/selectors/bookings";
import { AnchorPage } from "#ui/content/AnchorPage";
import { WifiConnectInstructions } from "#ui/content/WifiConnectInstructions";
import { useFeatureState } from "#ui/hooks/useFeatureState";
import { AddBookingModal } from "#ui/overlays/AddBookingModal";
import { RedirectModal } from "#ui/overlays/RedirectModal";
import { clearInvoice, loadInvoice, loadPastInvoice } from "../actions";
import { OnboardStatement } from "./OnboardStatement";
import { PastStatements } from "./PastStatements";

const { PRE_BOARDING, OFF_SHIP_AUTH, ON_SHIP_NO_MATCH, ON_SHIP_AUTH, ON_SHIP_UNAUTH, AUTHENTICATED } = FEATURE_STATES;

/** What the guest owes on board, or has paid on former voyages. */
export function StatementRoute() {
  const dispatch = useDispatch();
  const { bookingId, tollardId } = useParams();
  const featureState = useFeatureState();
  const hasPastBooking = useSelector(selectHasPastBooking);
  const guest = useSelector(selectCurrentUser);
  const isGuestKnown = !!guest;
  // Off the ship a past statement may be open, which a changed party would clear away.
  const onShipGuestId = featureState === ON_SHIP_AUTH ? (guest?.userID ?? guest?.tollardId) : undefined;

  // Before the first paint, which would show what is left of an earlier visit.
  // biome-ignore lint/correctness/useExhaustiveDependencies: another guest on the ship has another account
  useLayoutEffect(() => {
    dispatch(fetchAnchorPageAction(brandAssetFolder, "account_statement"));
    // An answer may have come after the guest had left.
    dispatch(clearInvoice());
    if (bookingId && tollardId) dispatch(loadPastInvoice(bookingId, tollardId));
    else {
      if (!isGuestKnown) dispatch(getParty());
      dispatch(loadInvoice({ force: true }));
    }
    return () => {
      dispatch(clearInvoice());
    };
  }, [dispatch, bookingId, tollardId, onShipGuestId]);

  switch (featureState) {
    case PRE_BOARDING:
    case OFF_SHIP_AUTH:
      return <WifiConnectInstructions />;
    case ON_SHIP_NO_MATCH:
      return <AddBookingModal />;
    case ON_SHIP_AUTH:
      return <OnboardStatement />;
    case ON_SHIP_UNAUTH:
      return <RedirectModal />;
    case AUTHENTICATED:
      if (hasPastBooking) return <PastStatements />;
  }
  return <AnchorPage pageRoot={brandAssetFolder} pageId="account_statement" />;
}
