import { fireEvent, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { setContentRootsReader } from "#core/contentUrls";
import { type PartialState, renderScreen } from "#ui/renderScreen";
import { startInstantCredit } from "./cardOffer/actions";
import { CreditCardApplicationPage } from "./cardOffer/CreditCardApplicationPage";
import { DEFAULT_INSTANT_CREDIT_OFFERS } from "./cardOffer/referralOffers";
import { PackagePage } from "./packageOffer/PackagePage";
import { bvzStatusActions } from "./packageOffer/reducers";

// The end-to-end tests can't open these pages, because no brand has a route to them yet.

setContentRootsReader(() => ({ anchorCMSRoot: "", contentRoot: "" }));

const guest = {
  userID: "1",
  firstName: "Ann",
  lastName: "Lee",
  estimatedEmbarkationDate: "2026-05-01",
  estimatedDisembarkationDate: "2026-05-08",
};
const onboardState: PartialState = {
  account: { user: { token: "t", principal: "1", party: [guest] } },
  app: { network: "SHIP", featureFlags: { BVZ_ONBOARD: true } },
  ship: { time: { shipTimeMillis: Date.parse("2026-05-02T12:00:00Z"), shipTimeZoneOffset: 0 } },
};

test("buys the all-inclusive package for the guests who don't have it yet", () => {
  const status = [
    { fidelioId: "1", firstName: "ann", lastName: "LEE", bvzEligible: true, numberDaysOnShip: 7 },
    { fidelioId: "2", firstName: "Bo", lastName: "Lee", bvzAlreadyPurchased: true },
    { fidelioId: "3", firstName: "Cy", lastName: "Lee" },
  ];
  const content = {
    name: "",
    expirationTime: "21:00",
    daysFromActive: 2,
    rate: 39,
    priceLabel: null,
    info: "Drinks and Wi-Fi",
  };
  const { actions } = renderScreen(<PackagePage />, {
    ...onboardState,
    account: { ...onboardState.account, bvzStatus: status },
    app: { ...onboardState.app, bountiva: [content], modals: { bvz: { buyNow: { isOpen: true } } } },
  });

  expect(screen.getAllByTestId("bountiva-heading")[0]?.textContent).toBe("Bountiva Package – 7 Days");
  expect(screen.getAllByText(/Ann Lee/)).toHaveLength(2);
  expect(screen.queryByText(/Cy Lee/)).toBeNull();
  expect(screen.getByText("Drinks and Wi-Fi")).toBeTruthy();
  expect(screen.getByRole("dialog").textContent).toContain("Total$273.00");
  fireEvent.click(screen.getByTestId("bountiva-purchase-cta"));
  expect(actions).toContainEqual(bvzStatusActions.purchaseBvz());
});

test("starts the credit card application with the offer named in the URL", () => {
  const getStartActions = (location: string) =>
    renderScreen(<CreditCardApplicationPage />, onboardState, { location }).actions.filter(startInstantCredit.match);
  const { spa, helmsightapp } = DEFAULT_INSTANT_CREDIT_OFFERS;
  expect(getStartActions("/vovodivs-card/spa")).toEqual([startInstantCredit(spa?.offerId ?? "")]);
  expect(getStartActions("/vovodivs-card/nowhere")).toEqual([startInstantCredit(helmsightapp?.offerId ?? "")]);
});
