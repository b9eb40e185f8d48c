import { act, fireEvent, screen } from "@testing-library/react";
import { Route, Routes } from "react-router";
import { expect, test } from "vitest";
import type { MenuItem } from "#state/types/venues";
import { renderScreen } from "#ui/renderScreen";
import { venueCreateOrder } from "../actions";
import { guestOrderActions, reducers } from "../reducers";
import { toBasketItemWithDefaults } from "./basket";
import { VenueOrderSummary } from "./VenueOrderSummary";

test("sends an order only once if the guest taps again just before the confirmation page opens", async () => {
  const tea: MenuItem = { id: "tea", name: "Tea", price: 3, active: true };
  const items = [{ ...toBasketItemWithDefaults(tea), addedToOrder: true }];
  const { actions, dispatch } = renderScreen(
    <Routes>
      <Route path="/content/:root/venues/:venueId/order" element={<VenueOrderSummary />} />
    </Routes>,
    {
      account: { user: { token: "T", principal: "7", party: [{ userID: "7" }] } },
      app: { ordering: { guestOrder: { BAR: { tea: items[0] } } } },
    },
    {
      location: "/content/quillmar/venues/BAR/order",
      reduce: ({ app, ...state }, action) => {
        const guestOrder = reducers.app.ordering.guestOrder(app.ordering.guestOrder, action);
        return { ...state, app: { ...app, ordering: { ...app.ordering, guestOrder } } };
      },
    },
  );
  const tapSubmit = () => act(async () => void fireEvent.click(screen.getByRole("button", { name: /submit/i })));
  await tapSubmit();
  dispatch(guestOrderActions.resetGuestOrder({ venueId: "BAR", items }));
  await tapSubmit();
  expect(actions.filter(venueCreateOrder.match)).toHaveLength(1);
});
