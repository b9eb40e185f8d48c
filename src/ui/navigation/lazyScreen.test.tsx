import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, expect, it, vi } from "vitest";
import { fetchScreensWhenIdle, lazyScreen } from "./lazyScreen";

const Spa = ({ name }: { name: string }) => <h1>Spa for {name}</h1>;

afterEach(cleanup);

it("offers to try again when the script doesn't arrive", async () => {
  const load = vi.fn(async () => ({ Spa })).mockRejectedValueOnce(new TypeError("no network"));
  const SpaPage = lazyScreen(load, "Spa");
  render(<SpaPage name="two" />);
  await userEvent.click(await screen.findByRole("button", { name: "Try again" }));
  expect((await screen.findByRole("heading")).textContent).toBe("Spa for two");
});

it("shows a screen at once whose script came while the app was idle", async () => {
  const SpaPage = lazyScreen(async () => ({ Spa }), "Spa");
  await fetchScreensWhenIdle();
  render(<SpaPage name="one" />);
  expect(screen.getByRole("heading").textContent).toBe("Spa for one");
});
