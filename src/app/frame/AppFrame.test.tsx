import { fireEvent, screen } from "@testing-library/react";
import { useEffect } from "react";
import { Link, useLocation } from "react-router";
import { expect, test, vi } from "vitest";
import { getDisplayedPage } from "#net/displayedPage";
import { updateNetworkState } from "#state/actions/network";
import { renderScreen } from "#ui/renderScreen";
import { AppFrame } from "./AppFrame";

/** Whether `getDisplayedPage` returned the page's key, for each start and cleanup of the page's effect. */
let wasDisplayed: boolean[] = [];

function Page() {
  const { key } = useLocation();
  useEffect(() => {
    const report = () => void wasDisplayed.push(getDisplayedPage() === key);
    report();
    return report;
  }, [key]);
  return <Link to="/next">Next page</Link>;
}

vi.mock("../routes/AppRoutes", () => ({ AppRoutes: () => <Page /> }));
vi.mock("./header/AppHeader", () => ({ AppHeader: () => null }));
vi.mock("./footer/AppFooter", () => ({ AppFooter: () => null }));

test("loads the dialogs again when the connection is restored", async () => {
  const failToLoad = vi.fn(() => {
    throw new TypeError("Failed to fetch");
  });
  vi.doMock("./FrameOverlays", failToLoad);
  const { dispatch } = renderScreen(<AppFrame history={{ listen: () => () => {} } as never} />);
  await vi.waitFor(() => expect(failToLoad).toHaveBeenCalled());

  vi.resetModules();
  vi.doMock("./FrameOverlays", () => ({ FrameOverlays: () => "Dialogs" }));
  dispatch(updateNetworkState("CLOUD"));
  await screen.findByText("Dialogs");
});

test("a page counts as displayed from the start of its effects until their cleanup", () => {
  wasDisplayed = [];
  renderScreen(<AppFrame history={{ listen: () => () => {} } as never} />);
  fireEvent.click(screen.getByText("Next page"));
  expect(wasDisplayed).toEqual([true, true, true]);
});
