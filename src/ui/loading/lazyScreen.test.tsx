import { cleanup, fireEvent, render, screen } from "@testing-library/react";
import { afterEach, it, vi } from "vitest";
import { fetchChunksWhenIdle } from "./lazyChunk";
import { lazyScreen } from "./lazyScreen";

const Spa = ({ name }: { name: string }) => <h1>Spa for {name}</h1>;

afterEach(cleanup);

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
