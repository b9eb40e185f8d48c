import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { FONTS_STYLESHEET_ID, loadBrandFonts } from "./loadBrandFonts";

vi.mock("#core/settings", () => ({ FLEET_CODE: "VRX", settings: {} }));

const answer = vi.fn<() => Promise<Response>>();
const inPage = () => document.getElementById(FONTS_STYLESHEET_ID);
const root = window.location.origin;
const folder = `${root}/content/dam/vrx/fonts/`;

beforeEach(() => vi.stubGlobal("fetch", answer.mockReset()));
afterEach(() => inPage()?.remove());

test("reuses the stored font style sheet on the next start instead of fetching it again", async () => {
  answer.mockResolvedValue(new Response(`a{src:url("Body.woff2")} b{src:url(data:x)} c{src:url( //cdn/x )}`));
  await loadBrandFonts(root, true);
  const css = `a{src:url('${folder}Body.woff2')} b{src:url(data:x)} c{src:url( //cdn/x )}`;
  expect(inPage()?.textContent).toBe(css);

  inPage()?.remove();
  await loadBrandFonts(root, true);
  expect(inPage()?.textContent).toBe(css);
  expect(answer).toHaveBeenCalledTimes(1);
});

test("uses the stored fonts if the request for new ones fails", async () => {
  answer.mockResolvedValue(new Response("", { status: 503 }));
  await loadBrandFonts(`${root}/elsewhere`, true);
  expect(inPage()?.textContent).toContain(`${folder}Body.woff2`);

  inPage()?.remove();
  localStorage.clear();
  await loadBrandFonts(root, true);
  expect(inPage()).toHaveProperty("href", `${folder}fonts.css`);
});

test("loads a font style sheet from another origin with a `link` element", async () => {
  await loadBrandFonts("https://content.example", true);
  expect(inPage()).toHaveProperty("href", "https://content.example/content/dam/vrx/fonts/fonts.css");
  expect(answer).not.toHaveBeenCalled();
});
