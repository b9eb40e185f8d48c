import type { DateTime } from "luxon";
import { useDispatch } from "react-redux";
import { useLocation, useParams } from "react-router";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import type { AnalyticsProduct } from "#analytics/dataLayerEvents";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { appMessages } from "#brand/messages/appMessages";
import { itemTypeSpa } from "#core/constants";
import { FORM_NAMES } from "#core/formNames";
import { formActions } from "#forms/formActions";
import { cartActions } from "#state/actions/cart";
import { routerPush } from "#state/actions/router";
import type { PartyMember } from "#state/types/account";
import type { PurchaseOrder, PurchasePicture } from "#state/types/purchases";
import type { SpaTreatment } from "#state/types/spa";
import { saveChoiceToHistory } from "#ui/hooks/useChoiceFromHistory";
import type { BookableSlot } from "./daySlots";
import type { SpaBookingChoice, SpaBookingValues } from "./useSpaBookingChoice";

const { BOOK_TREATMENT } = FORM_NAMES;

export const NO_TIME_ERRORS = { treatmentPicker: appMessages.noTimeSelected };

interface SubmitOptions {
  treatment?: SpaTreatment;
  image: PurchasePicture;
  choice: SpaBookingChoice;
  /** Whether the form adds the treatment to the cart. Otherwise, the guest pays for it by card. */
  isCartMode: boolean;
  getProduct: () => AnalyticsProduct;
}

interface Booking {
  treatment: SpaTreatment;
  guest: PartyMember;
  slot: BookableSlot;
  start: DateTime;
}

/**
 * Returns the booking form's submit handler. It adds the treatment to the cart or opens the purchase page.
 */
export function useSubmitSpaBooking({ treatment, image, choice, isCartMode, getProduct }: SubmitOptions) {
  const dispatch = useDispatch();
  const { serviceGroup = "", treatmentID = "" } = useParams();
  const { trackLinkClickWithReset } = useAdobeAnalytics();
  const pageName = getAnalyticsPageInfo(useLocation().pathname).name;

  const addToCart = ({ guest, slot, start }: Booking) => {
    const item = {
      guestId: guest.userID,
      itemId: slot.resHoldId,
      valid: true,
      type: "SPA",
      treatmentId: treatmentID,
      categoryId: serviceGroup,
      serviceDate: start.toFormat("yyyy-MM-dd'T'HH:mm"),
    };
    dispatch(cartActions.addItemToCart([item], BOOK_TREATMENT, "/spa"));
  };

  const openPurchasePage = ({ treatment, guest, slot, start }: Booking) => {
    const order: PurchaseOrder = {
      type: itemTypeSpa,
      payload: {
        user: guest,
        categoryId: serviceGroup,
        prospectiveTreatment: { serviceDate: start.toISODate() ?? "", serviceTime: slot.serviceTime },
        treatment,
        slot,
        selectedDate: start.toISO() ?? "",
        image,
      },
    };
    dispatch(routerPush("/purchase", order));
  };

  return (values: SpaBookingValues) => {
    const { guest, slot, start, conflict } = choice;
    if (!treatment || conflict) return;
    // By default, the signed-in guest is selected, but that guest may be missing from the party.
    if (!guest) return dispatch(formActions.stopSubmit(BOOK_TREATMENT, { _error: appMessages.selectAtLeastOneGuest }));
    // The selected time slot may be missing, because someone else has booked it, or because the times haven't loaded
    // yet after a reload.
    if (!slot || !start) {
      dispatch(formActions.stopSubmit(BOOK_TREATMENT, NO_TIME_ERRORS));
      return dispatch(formActions.focus(BOOK_TREATMENT, "treatmentPicker"));
    }

    trackLinkClickWithReset("confirm-reservation", isCartMode ? "/spa" : "/purchase", pageName, getProduct());
    const booking = { treatment, guest, slot, start };
    if (isCartMode) {
      addToCart(booking);
    } else {
      // Save the choice so that the form still has it when the guest goes back from the purchase page.
      saveChoiceToHistory(values);
      openPurchasePage(booking);
    }
  };
}
