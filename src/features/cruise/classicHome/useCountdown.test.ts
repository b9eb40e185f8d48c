import { act, renderHook } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { useCountdown } from "./useCountdown";

test("updates the countdown when the guest returns to the app", () => {
  vi.useFakeTimers({ now: new Date("2026-03-01T20:00:00Z") });
  const { result } = renderHook(() => useCountdown({ date: "2026-03-03T00:00:00Z", units: ["days", "hours"] }));
  expect(result.current).toEqual({ days: 1, hours: 4 });
  vi.setSystemTime(new Date("2026-03-02T07:00:00Z"));
  act(() => void document.dispatchEvent(new Event("resume")));
  expect(result.current).toEqual({ days: 0, hours: 17 });
  vi.useRealTimers();
});
