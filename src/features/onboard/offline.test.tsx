import { Route, Routes } from "react-router";
import { expect, test, vi } from "vitest";
import { fetchAnchorPageAction, getHomePageV2Content } from "#state/actions/content";
import { updateNetworkState } from "#state/actions/network";
import { renderScreen } from "#ui/renderScreen";
import { AnchorPageRoute } from "./AnchorPageRoute";
import { CrewAppreciationForm } from "./crewAppreciation/CrewAppreciationForm";
import { FaqPage } from "./faq/FaqPage";
import { faqActions } from "./faq/reducers";
import { FeedbackPage } from "./feedback/FeedbackPage";
import { LoungePage } from "./lounges/LoungePage";
import { loungesActions } from "./lounges/reducers";

vi.stubGlobal("matchMedia", () => Object.assign(new EventTarget(), { matches: false }));

test.each([
  ["a missing lounge", LoungePage, "/:loungeId", loungesActions.fetchLoungesAction.type],
  ["a stored content page", AnchorPageRoute, "/:root/:id", fetchAnchorPageAction.type],
  [
    "the content page that visitors see instead of the feedback form",
    FeedbackPage,
    "/feedback",
    fetchAnchorPageAction.type,
  ],
  ["the frequently asked questions", FaqPage, "/faq", faqActions.fetchFaq.type],
  ["the daily rate of the crew appreciation", CrewAppreciationForm, "/crew", getHomePageV2Content.type],
])("loads %s when the page opens, and again when the app is back online", (_title, Page, path, type) => {
  const { actions, dispatch } = renderScreen(
    <Routes>
      <Route path={path} element={<Page />} />
    </Routes>,
    { app: { network: "OFFLINE", pageCollection: { "root-id": { id: "id", root: "root", headline: "Photos" } } } },
    { location: path.replaceAll(":", "") },
  );
  const countRequests = () => actions.filter((action) => action.type === type).length;
  expect(countRequests()).toBe(1);
  dispatch(updateNetworkState("CLOUD"));
  expect(countRequests()).toBe(2);
});
