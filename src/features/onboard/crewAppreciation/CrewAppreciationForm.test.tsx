import { act, fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { getHomePageV2Content } from "#state/actions/content";
import { updateNetworkState } from "#state/actions/network";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import { renderScreen } from "#ui/renderScreen";
import { CrewAppreciationForm } from "./CrewAppreciationForm";
import { crewAppreciationSubmitActions } from "./reducers";

const { submitContribution, submitContributionFailure } = crewAppreciationSubmitActions;
const week = { estimatedEmbarkationDate: "2026-03-07", estimatedDisembarkationDate: "2026-03-14" };

test.each([
  ["sends the contribution", 16, week, [submitContribution.type]],
  ["shows an error if the daily rates are missing", 0, week, [submitContributionFailure.type]],
  ["shows an error if the dates of the voyage are missing", 16, {}, [submitContributionFailure.type]],
])("%s when the guest opts in", async (_title, rate, dates, expected) => {
  vi.useFakeTimers();
  vi.stubGlobal("matchMedia", () => new EventTarget());
  const rates = { standardContribution: rate, suiteContribution: rate };
  const { actions } = renderScreen(<CrewAppreciationForm />, {
    account: { user: { principal: "7", party: [{ userID: "7", firstName: "Ada", lastName: "Lind", ...dates }] } },
    app: { homepage: { crewAppreciation: { DEFAULT: rates } } },
  });
  await act(async () => void fireEvent.click(screen.getByRole("button")));
  await act(() => vi.advanceTimersByTimeAsync(500));
  const types = actions.map(({ type }) => type);
  expect(types.filter((type) => type.startsWith("crewAppreciation/submit"))).toEqual(expected);
});

test("keeps the guest's choice while the daily rates load again", () => {
  vi.stubGlobal("matchMedia", () => new EventTarget());
  const { dispatch } = renderScreen(<CrewAppreciationForm />, { app: { network: "OFFLINE" } });
  const getOptOut = () => screen.getByRole<HTMLInputElement>("radio", { name: /^Adjust Out/i });
  fireEvent.click(getOptOut());
  dispatch(updateNetworkState("SHIP"));
  dispatch(startWaitingFor(getHomePageV2Content.type));
  dispatch(doneWaitingFor(getHomePageV2Content.type));
  expect(getOptOut().checked).toBe(true);
});
