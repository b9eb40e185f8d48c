import { fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { guidedFeatureActions } from "#state/slices/guidedFeatures";
import type { ContentPage } from "#state/types/content";
import { renderScreen } from "#ui/renderScreen";
import { GuidedFeatureModal } from "./GuidedFeatureModal";
// Load this chunk in advance, or the test could time out on a busy machine.
import "./GuidedFeatureStepper";

const { guidedFeatureSetActive } = guidedFeatureActions.activeActions;

test("starts with the first page if another guide opens while the guest is reading one", async () => {
  vi.stubGlobal("matchMedia", () => new EventTarget());
  // The test environment can't scroll.
  Element.prototype.scrollTo = () => {};
  const pages = ["one", "two"].map((id): ContentPage => ({ id, root: "ship", template: "Guide", headline: id }));
  const createGuide = (id: string) => ({
    id,
    name: id,
    path: "",
    root: "ship",
    pages: pages.map((page) => ({ pageKey: page.id, template: "Guide" })),
  });
  const features = { wifi: createGuide("wifi"), tour: createGuide("tour") };
  const { dispatch } = renderScreen(<GuidedFeatureModal />, {
    app: { guidedFeatures: { features }, pageCollection: Object.fromEntries(pages.map((page) => [page.id, page])) },
  });
  dispatch(guidedFeatureSetActive("wifi"));
  fireEvent.click(await screen.findByRole("button", { name: "next" }));
  expect(screen.queryByRole("button", { name: "next" })).toBeNull();
  dispatch(guidedFeatureSetActive("tour"));
  expect(screen.getByRole("button", { name: "next" })).toBeTruthy();
});
