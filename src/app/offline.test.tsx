import { act } from "@testing-library/react";
import type { ComponentType } from "react";
import { Route, Routes } from "react-router";
import { defer, of, throwError } from "rxjs";
import { expect, test, vi } from "vitest";
import type { NetworkState } from "#core/states";
import { HomePage } from "#features/cruise/classicHome/HomePage";
import { HomePageV2 } from "#features/cruise/home/HomePageV2";
import { PreCruiseSummaryCards } from "#features/cruise/preCruise/PreCruiseSummaryCards";
import { DiningLayout } from "#features/dining/DiningLayout";
import { HoursPage } from "#features/events/HoursPage";
import { MyItineraryPage } from "#features/events/list/MyItineraryPage";
import { DailyPlannerPage } from "#features/events/planner/DailyPlannerPage";
import { ShorexCatalogueRoot } from "#features/excursions/catalogue/ShorexCatalogueRoot";
import { DepartureDetailsPage } from "#features/excursions/details/DepartureDetailsPage";
import { DeckPlansPage } from "#features/fleet/deckPlans/DeckPlansPage";
import { IaatoDocumentsPage } from "#features/fleet/iaatoDocuments/IaatoDocumentsPage";
import { CruiseCreditsAndDeposits } from "#features/identity/profile/CruiseCreditsAndDeposits";
import { InboxPage } from "#features/messaging/inbox/InboxPage";
import { AnchorPageRoute } from "#features/onboard/AnchorPageRoute";
import { CrewAppreciationForm } from "#features/onboard/crewAppreciation/CrewAppreciationForm";
import { FaqPage } from "#features/onboard/faq/FaqPage";
import { FeedbackPage } from "#features/onboard/feedback/FeedbackPage";
import { LoungePage } from "#features/onboard/lounges/LoungePage";
import { VenuesRoutes } from "#features/ordering/venues/VenuesRoutes";
import { BoardingPassPage } from "#features/passes/boardingPass/BoardingPassPage";
import { ShorexTicketPage } from "#features/passes/tickets/ShorexTicketPage";
import { WalletPage } from "#features/passes/wallet/WalletPage";
import { SpaCataloguePage } from "#features/spa/catalogue/SpaCataloguePage";
import { anchorSearch } from "#net/anchorSearch";
import { updateNetworkState } from "#state/actions/network";
import { renderScreen } from "#ui/renderScreen";
import { epics } from "./epics";
import { createRootEpic } from "./store/createRootEpic";

const guest = { userID: "7", fidelioID: "7" };

test.each<[string, ComponentType, NetworkState, RegExp]>([
  ["the classic home page", HomePage, "CLOUD", /t=homepage&/],
  ["the new home page", HomePageV2, "CLOUD", /t=homepageV2&/],
  ["the boarding passes on the home page", PreCruiseSummaryCards, "CLOUD", /boardingPass/],
  ["the restaurants", DiningLayout, "CLOUD", /t=dininganddrinks&/],
  ["My Itinerary", MyItineraryPage, "CLOUD", /shipItinerary.*QPC402/],
  ["the planner", DailyPlannerPage, "CLOUD", /shipItinerary.*QPC402/],
  ["the planner's page for guests without a voyage today", DailyPlannerPage, "CLOUD", /t=pages&q=id:events/],
  ["the opening hours", HoursPage, "SHIP", /t=hours&/],
  ["the excursions", ShorexCatalogueRoot, "CLOUD", /shipItinerary.*QPC402/],
  ["an excursion", DepartureDetailsPage, "CLOUD", /417031/],
  ["the deck plans", DeckPlansPage, "CLOUD", /t=deckplan&/],
  ["the expedition's documents", IaatoDocumentsPage, "SHIP", /t=iaato&/],
  ["the profile's cruise credits", CruiseCreditsAndDeposits, "CLOUD", /fcc/],
  ["the inbox", InboxPage, "SHIP", /^\/messages/],
  ["a content page", AnchorPageRoute, "CLOUD", /t=pages&.*417031/],
  ["the crew appreciation", CrewAppreciationForm, "SHIP", /t=homepageV2&/],
  ["the frequently asked questions", FaqPage, "CLOUD", /t=faq&/],
  ["the feedback page", FeedbackPage, "CLOUD", /t=pages&/],
  ["a lounge", LoungePage, "CLOUD", /t=lounges&/],
  ["the venues", VenuesRoutes, "SHIP", /t=venues&/],
  ["the boarding passes", BoardingPassPage, "CLOUD", /boardingPass/],
  ["an excursion's tickets", ShorexTicketPage, "SHIP", /tickets/],
  ["the wallet", WalletPage, "SHIP", /tickets/],
  ["the spa", SpaCataloguePage, "SHIP", /t=spa&/],
])("a page that was opened offline loads its data once when the app is online: %s", async (_, Page, network, path) => {
  vi.useFakeTimers({ now: Date.parse("2099-03-20") });
  vi.stubGlobal("matchMedia", () => Object.assign(new EventTarget(), { matches: false }));
  const requests: string[] = [];
  let isOnline = false;
  const request = (requestedPath: string) =>
    defer(() => {
      if (!isOnline) return throwError(() => new TypeError("No Network"));
      requests.push(requestedPath);
      return of({ results: [] });
    });
  const { dispatch } = renderScreen(
    <Routes>
      <Route path="/:root/:id/:departureID/:loungeId" element={<Page />} />
    </Routes>,
    {
      account: {
        cruiseBookings: [
          { shipCode: "QP", bookingNumber: "QPC402", sailDate: "20990401", disembarkationDate: "20990408" },
        ],
        user: { token: "t", principal: "7", tollardId: "4", party: [guest] },
      },
      app: {
        network: "OFFLINE",
        featureFlags: { HOME_PAGE_V2: true, PRE_NO_CRUISE_V2: true, IAATO: true, INBOX: true },
      },
      device: { dayStart: Date.parse("2099-03-20") },
      ship: { code: "QP" },
    },
    {
      location: "/root/417031/417031/417031",
      epic: createRootEpic(epics),
      dependencies: { getJson: request, getContentJson: request, anchorSearch },
    },
  );
  const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
  await pass(1000);
  isOnline = true;
  dispatch(updateNetworkState("PENDING"));
  dispatch(updateNetworkState(network));
  await pass(10_000);
  expect(requests.filter((requested) => path.test(requested))).toHaveLength(1);
  vi.useRealTimers();
});
