import { type Action, configureStore, Tuple } from "@reduxjs/toolkit";
import { cleanup, fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test } from "vitest";
import { AdobeAnalyticsProvider } from "#analytics/AdobeAnalyticsProvider";
import { setContentRootsReader } from "#core/contentUrls";
import { NETWORK_STATES } from "#core/states";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { LocaleProvider } from "#ui/LocaleProvider";
import { startInstantCredit } from "./cardOffer/actions";
import { CreditCardApplicationPage } from "./cardOffer/CreditCardApplicationPage";
import { DEFAULT_INSTANT_CREDIT_OFFERS } from "./cardOffer/referralOffers";
import { PackagePage } from "./packageOffer/PackagePage";
import { bvzStatusActions } from "./packageOffer/reducers";

// The end-to-end tests can't open these pages, because no brand has a route to them yet.

setContentRootsReader(() => ({ anchorCMSRoot: "", contentRoot: "" }));
afterEach(cleanup);

const now = Date.parse("2026-05-02T12:00:00Z");
const [estimatedEmbarkationDate, estimatedDisembarkationDate] = ["2026-05-01", "2026-05-08"];

function createOnboardState({ app = {}, status = [] as object[] } = {}): RootState {
  const guest = {
    userID: "1",
    firstName: "Ann",
    lastName: "Lee",
    estimatedEmbarkationDate,
    estimatedDisembarkationDate,
  };
  const user = { ...initialState.account.user, token: "t", principal: "1", party: [guest] };
  return {
    ...initialState,
    account: { ...initialState.account, user, bvzStatus: status as RootState["account"]["bvzStatus"] },
    app: { ...initialState.app, network: NETWORK_STATES.SHIP, featureFlags: { BVZ_ONBOARD: true }, ...app },
    ship: { ...initialState.ship, time: { shipTimeMillis: now, shipTimeZoneOffset: 0 } },
  };
}

function open(page: React.ReactNode, state: RootState, path = "/") {
  const actions: Action[] = [];
  const record = () => (next: (action: unknown) => unknown) => (action: unknown) => {
    actions.push(action as Action);
    return next(action);
  };
  render(
    <Provider store={configureStore({ reducer: () => state, middleware: () => new Tuple(record) })}>
      <LocaleProvider>
        <AdobeAnalyticsProvider>
          <MemoryRouter initialEntries={[path]}>{page}</MemoryRouter>
        </AdobeAnalyticsProvider>
      </LocaleProvider>
    </Provider>,
  );
  return actions;
}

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
  const { modals } = initialState.app;
  const opened = { ...modals, bvz: { ...modals.bvz, buyNow: { isOpen: true } } };
  const actions = open(<PackagePage />, createOnboardState({ status, app: { bountiva: [content], modals: opened } }));

  expect(screen.getAllByTestId("bountiva-heading")[0]?.textContent).toBe("Bountiva Package – 7 Days");
  expect(screen.getAllByText(/Ann Lee/)).toHaveLength(2);
  expect(screen.queryByText(/Cy Lee/)).toBeNull();
  expect(screen.getByText("Drinks and Wi-Fi")).toBeTruthy();
  expect(screen.getByRole("dialog").textContent).toContain("Total$273.00");
  fireEvent.click(screen.getByTestId("bountiva-purchase-cta"));
  expect(actions).toContainEqual(bvzStatusActions.purchaseBvz());
});

test("starts the credit card application with the offer named in the URL", () => {
  const getStartActions = (path: string) =>
    open(<CreditCardApplicationPage />, createOnboardState(), path).filter(startInstantCredit.match);
  const { spa, helmsightapp } = DEFAULT_INSTANT_CREDIT_OFFERS;
  expect(getStartActions("/vovodivs-card/spa")).toEqual([startInstantCredit(spa?.offerId ?? "")]);
  expect(getStartActions("/vovodivs-card/nowhere")).toEqual([startInstantCredit(helmsightapp?.offerId ?? "")]);
});
