import { act } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import { WAITING_FOR } from "#core/waitingFor";
import { getParty } from "#state/actions/account";
import { renderScreen } from "#ui/renderScreen";
import { useIsGuestKnown } from "./useIsGuestKnown";

afterEach(() => void vi.useRealTimers());

const Status = () => String(useIsGuestKnown());

test("requests the guest's data every 30 seconds until it arrives", () => {
  vi.useFakeTimers();
  const { actions, setState } = renderScreen(<Status />, { account: { user: { principal: "7" } } });
  const countRequestsAfter = (seconds: number) => {
    act(() => vi.advanceTimersByTime(seconds * 1000));
    return actions.filter(getParty.match).length;
  };
  expect([0, 31].map(countRequestsAfter)).toEqual([1, 2]);
  // A request that is still running isn't restarted.
  setState({ app: { waiting: [WAITING_FOR.GET_BOOKING_PARTY] } });
  expect(countRequestsAfter(30)).toBe(2);
  setState({ account: { user: { party: [{ userID: "7" }] } } });
  expect(countRequestsAfter(60)).toBe(2);
});
