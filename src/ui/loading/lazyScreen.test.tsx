import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import { afterEach, expect, it, vi } from "vitest";
import { fetchChunksWhenIdle } from "./lazyChunk";
import { lazyScreen } from "./lazyScreen";

const Spa = ({ name }: { name: string }) => <h1>Spa for {name}</h1>;

afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
});

it.each([
  ["screen", false],
  ["part of a screen", true],
])("offers a retry if the chunk for a %s fails to load", async (_, isPart) => {
  const load = vi.fn(async () => ({ Spa })).mockRejectedValueOnce(new TypeError("no network"));
  const SpaPage = lazyScreen(load, "Spa", { isPart });
  render(<SpaPage name="two" />);
  fireEvent.click(await screen.findByText("Try again"));
  await screen.findByText("Spa for two");
});

it("shows a lazy screen immediately if its chunk was prefetched", async () => {
  const SpaPage = lazyScreen(async () => ({ Spa }), "Spa");
  await fetchChunksWhenIdle();
  render(<SpaPage name="one" />);
  screen.getByText("Spa for one");
});

it.each([true, false])(
  "reloads the app after a failed retry, but not if the guest has left (still there: %s)",
  async (stays) => {
    const reload = vi.fn();
    vi.stubGlobal("location", { reload });
    vi.stubGlobal("fetch", async () => ({ ok: true }));
    let failRetry = () => {};
    const load = vi.fn(() => new Promise<{ Spa: typeof Spa }>((_, reject) => (failRetry = reject)));
    load.mockRejectedValueOnce(new TypeError("no network"));
    const SpaPage = lazyScreen(load, "Spa");
    const { unmount } = render(<SpaPage name="two" />);
    fireEvent.click(await screen.findByText("Try again"));
    if (!stays) unmount();
    await act(async () => failRetry());
    expect(reload).toHaveBeenCalledTimes(stays ? 1 : 0);
  },
);
