import { fireEvent, screen } from "@testing-library/react";
import { expect, it, vi } from "vitest";
import { renderScreen } from "#ui/renderScreen";
import { PullToRefreshContainer } from "./PullToRefreshContainer";

it.each([
  { way: "a long pull", moves: [10, 40, 80], refreshes: 1 },
  { way: "a short pull", moves: [10, 40], refreshes: 0 },
  { way: "a long pull that the guest reverses", moves: [40, 80, 20], refreshes: 0 },
  { way: "a long pull on a scrolled page", moves: [10, 80], scrollTop: 5, refreshes: 0 },
  { way: "a long pull after scrolling down", moves: [-20, 80], refreshes: 0 },
])(
  "refreshes the page only after a long pull from the top: $way, $refreshes times",
  ({ moves, scrollTop = 0, refreshes }) => {
    const onRefresh = vi.fn();
    // Functions can't be stored, so after a restart, a callback is an empty object.
    const pullRefresh = { onRefresh, stored: {} as typeof onRefresh };
    renderScreen(
      <PullToRefreshContainer>
        <p>A page</p>
      </PullToRefreshContainer>,
      { app: { pullRefresh } },
    );
    const page = screen.getByText("A page");
    page.scrollTop = scrollTop;
    const createTouchAt = (clientY: number) => ({ touches: [{ clientX: 0, clientY }] });
    fireEvent.touchStart(page, createTouchAt(100));
    for (const move of moves) fireEvent.touchMove(page, createTouchAt(100 + move));
    fireEvent.touchEnd(page, { touches: [] });
    expect(onRefresh).toHaveBeenCalledTimes(refreshes);
  },
);
