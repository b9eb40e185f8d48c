import { Route, Routes } from "react-router";
import { expect, test } from "vitest";
import { updateNetworkState } from "#state/actions/network";
import { renderScreen } from "#ui/renderScreen";
import { LoungePage } from "./LoungePage";
import { loungesActions } from "./reducers";

test("loads a missing lounge when the page opens, and again when the app is back online", () => {
  const { actions, dispatch } = renderScreen(
    <Routes>
      <Route path="/:loungeId" element={<LoungePage />} />
    </Routes>,
    { app: { network: "OFFLINE" } },
    { location: "/lantern" },
  );
  const countRequests = () => actions.filter(loungesActions.fetchLoungesAction.match).length;
  expect(countRequests()).toBe(1);
  dispatch(updateNetworkState("CLOUD"));
  expect(countRequests()).toBe(2);
});
