import { act, render, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { LazyRows } from "./LazyRows";

test("renders the rows if the guest reaches them while the phone is busy", () => {
  let report = (_entries: { isIntersecting: boolean }[]) => {};
  const observer = { observe() {}, disconnect() {} };
  vi.stubGlobal("IntersectionObserver", function observe(callback: typeof report) {
    report = callback;
    return observer;
  });
  render(
    <LazyRows isFirst={false} height={7}>
      {() => "Trivia"}
    </LazyRows>,
  );
  expect(screen.queryByText("Trivia")).toBeNull();
  act(() => report([{ isIntersecting: false }, { isIntersecting: true }]));
  expect(screen.queryByText("Trivia")).not.toBeNull();
});
