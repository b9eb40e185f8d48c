import { screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { updateNetworkState } from "#state/actions/network";
import { renderScreen } from "#ui/renderScreen";
import { AppFrame } from "./AppFrame";

vi.mock("../routes/AppRoutes", () => ({ AppRoutes: () => null }));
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
