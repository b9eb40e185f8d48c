import { useLayoutEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useParams } from "react-router";
import { brandAssetFolder } from "#core/brandAssetFolder";
import { FEATURE_STATES } from "#core/states";
import { getParty } from "#state/actions/account";
import { fetchAnchorPageAction } from "#state/actions/content";
import { selectCurrentUser } from "#state/selectors/account";
import { AnchorPage } from "#ui/content/AnchorPage";
import { WifiConnectInstructions } from "#ui/content/WifiConnectInstructions";
import { useFeatureState } from "#ui/hooks/useFeatureState";
import { AddBookingModal } from "#ui/overlays/AddBookingModal";
import { RedirectModal } from "#ui/overlays/RedirectModal";
import { clearInvoice, loadInvoice, loadPastInvoice } from "../actions";
import { selectHasPastBooking } from "../selectors";
import { OnboardStatement } from "./OnboardStatement";
import { PastStatements } from "./PastStatements";

const { PRE_BOARDING, OFF_SHIP_AUTH, ON_SHIP_NO_MATCH, ON_SHIP_AUTH, ON_SHIP_UNAUTH, AUTHENTICATED } = FEATURE_STATES;

/** Page with the guest's current statement on board, or with the statements of past voyages. */
export function StatementRoute() {
  const dispatch = useDispatch();
  const { bookingId, tollardId } = useParams();
  const featureState = useFeatureState();
  const hasPastBooking = useSelector(selectHasPastBooking);
  const guest = useSelector(selectCurrentUser);
  const isGuestKnown = !!guest;
  // Use the id only on board. Elsewhere, a past statement may be open. The effect below runs again when the id changes,
  // and would clear that statement.
  const onShipGuestId = featureState === ON_SHIP_AUTH ? (guest?.userID ?? guest?.tollardId) : undefined;

  // Use a layout effect so that the first paint doesn't show the statement of an earlier visit.
  // biome-ignore lint/correctness/useExhaustiveDependencies: load again only for another guest on the ship
  useLayoutEffect(() => {
    dispatch(fetchAnchorPageAction(brandAssetFolder, "account_statement"));
    // The response to an earlier request may have arrived after the guest had left the page.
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
