import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import { renderScreen } from "#ui/renderScreen";
import { fetchOrdersAction } from "../reducers";
import { YourOrdersPage } from "./YourOrdersPage";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test("waits for a slow response instead of requesting the orders again", () => {
  const { actions, dispatch } = renderScreen(<YourOrdersPage />);
  const countRequests = () => actions.filter(fetchOrdersAction.match).length;
  dispatch(startWaitingFor(fetchOrdersAction.type));
  vi.advanceTimersByTime(30_000);
  expect(countRequests()).toBe(1);
  dispatch(doneWaitingFor(fetchOrdersAction.type));
  vi.advanceTimersByTime(15_000);
  expect(countRequests()).toBe(2);
});
