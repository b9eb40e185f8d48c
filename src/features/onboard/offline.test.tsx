import { Route, Routes } from "react-router";
import { expect, test } from "vitest";
import { updateNetworkState } from "#state/actions/network";
import { offersActions } from "#state/actions/offers";
import { renderScreen } from "#ui/renderScreen";
import { PositiveSurprisePage } from "./gifts/PositiveSurprisePage";
import { LoungePage } from "./lounges/LoungePage";
import { loungesActions } from "./lounges/reducers";

test.each([
  ["a missing lounge", LoungePage, undefined, loungesActions.fetchLoungesAction.type],
  ["a gift", PositiveSurprisePage, { message: { offerId: "7" } }, offersActions.fetchOfferData.type],
])("loads %s when its page opens, and again when the app is back online", (_title, Page, state, type) => {
  const { actions, dispatch } = renderScreen(
    <Routes>
      <Route path="/:loungeId" element={<Page />} />
    </Routes>,
    { app: { network: "OFFLINE" } },
    { location: { pathname: "/lantern", state } },
  );
  const countRequests = () => actions.filter((action) => action.type === type).length;
  expect(countRequests()).toBe(1);
  dispatch(updateNetworkState("CLOUD"));
  expect(countRequests()).toBe(2);
});
