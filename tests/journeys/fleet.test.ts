import type { Locator, Page } from "@playwright/test";
import { expect, test } from "./app";

const heading = (page: Page, name: string) => page.getByRole("heading", { name, exact: true });
const getMapButton = (page: Page, name: string) =>
  page.getByRole("application", { name: "Map of Fleet" }).getByRole("button", { name, exact: true });

test("a guest can select ships and expeditions on the map with the keyboard", async ({ app, page }) => {
  await app.open({ scenario: "onboard", now: "2026-03-10T19:00:00" }, "/map");
  const ship = getMapButton(page, "Quillmar Pellaven").first();
  await expect(ship).toBeVisible();
  const drawnTiles = () =>
    page
      .locator("img.leaflet-tile")
      .evaluateAll((tiles) => tiles.filter((tile) => (tile as HTMLImageElement).naturalWidth));
  await expect.poll(async () => (await drawnTiles()).length).toBeGreaterThan(3);
  expect(await app.requests("/tiles")).toEqual([]);

  await ship.press("Enter");
  await expect(heading(page, "Quillmar Pellaven")).toBeVisible();
  await expect(page.getByText("DEPART: 6:00 PM")).toBeVisible();
  await expect(page.getByText("Salmon climb the creek")).toBeVisible();
  const latitude = page.getByText(/^Latitude/);
  const before = await latitude.textContent();
  await page.getByRole("button", { name: "Close ship information" }).press("Escape");
  await expect(heading(page, "Quillmar Pellaven")).toBeHidden();
  await expect(ship).toBeFocused();
  await app.change({ now: "2026-03-10T22:00:00" });
  await page.reload();
  await ship.press("Enter");
  await expect(latitude).not.toHaveText(before ?? "");
  // A second tap on the same ship closes the panel.
  await ship.press("Enter");
  await expect(heading(page, "Quillmar Pellaven")).toBeHidden();

  const explore = page.getByRole("button", { name: "Explore Voyages" });
  await explore.press("Enter");
  await page.locator("[aria-pressed]", { hasText: "Quillmar Pellaven" }).press("Enter");
  await expect(getMapButton(page, "Eleven humpbacks")).toBeVisible();
  await expect(explore).toHaveAttribute("aria-expanded", "false");
  await explore.press("Enter");
  await page.getByRole("button", { name: /without a Tuesday/ }).press("Enter");
  await getMapButton(page, "Into tomorrow").press("Enter");
  await expect(page.getByText(/Two guests missed their birthday/)).toBeVisible();
  await page.getByRole("button", { name: "Close ship information" }).press("Enter");
  await explore.press("Enter");
  await page.getByRole("button", { name: "Sea otter" }).press("Enter");
  await expect(page.getByText("Enhydra lutris")).toBeVisible();
});

test("a guest can zoom into the deck plans and open documents", async ({ app, page }) => {
  await app.open({ scenario: "onboard" }, "/deckplans?deck=7");
  const ships = page.getByRole("combobox").first();
  const decks = page.getByRole("combobox").last();
  await expect(ships).toHaveValue("QP");
  await expect(decks.locator(":checked")).toHaveText("Deck 7");
  const plan = page.getByRole("application", { name: "Deck 7" });
  const width = async () => (await plan.getByRole("img").boundingBox())?.width ?? 0;
  await expect.poll(width).toBeGreaterThan(100);
  const whole = await width();
  // A click on the plan must not scroll the page.
  await page.mouse.click(200, 500);
  await expect(plan).toBeFocused();
  await expect(ships).toBeInViewport();
  for (const key of ["Shift+Equal", "Shift+Equal"]) {
    await plan.press(key);
    await page.clock.runFor(500);
  }
  expect((await width()) / whole).toBeCloseTo(4, 1);
  // After turning the phone, the guest can still zoom out until the whole deck is visible.
  const size = page.viewportSize() ?? { width: 0, height: 0 };
  await page.setViewportSize({ width: size.width, height: size.height / 2 });
  for (let press = 0; press < 6; press += 1) {
    await plan.press("Minus");
    await page.clock.runFor(500);
  }
  const height = async (part: Locator) => (await part.boundingBox())?.height ?? 0;
  expect(await height(plan.getByRole("img"))).toBeLessThanOrEqual((await height(plan)) + 1);
  await page.setViewportSize(size);

  await decks.selectOption("Deck 10");
  await expect(page.getByRole("application", { name: "Deck 10" }).getByRole("img")).toBeVisible();
  await ships.selectOption("Quillmar Kepravel");
  await expect(decks.locator(":checked")).toHaveText("Deck 7");

  const opens = async (link: string, file: string) => {
    await page.getByRole("link", { name: link }).press("Enter");
    const paths = async () => (await app.requests("/anchor/api/content")).map(({ path }) => path);
    await expect.poll(paths).toContainEqual(expect.stringMatching(`/${file}$`));
  };
  await opens("ALL DECKS (PDF)", "deckplan.pdf");

  await page.goto("/tundrel");
  await opens("Keeping your distance", "keeping-your-distance.pdf");
  await expect(page).toHaveURL(/\/tundrel$/);
  // For four seconds after opening a document, the page is hidden from screen readers, which the accessibility check
  // would report.
  await app.pass(4000);
});
