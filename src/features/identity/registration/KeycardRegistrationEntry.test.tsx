import { fireEvent, screen } from "@testing-library/react";
import { afterEach, expect, test } from "vitest";
import { renderScreen } from "#ui/renderScreen";
import { KeycardRegistrationEntry } from "./KeycardRegistrationEntry";

afterEach(() => {
  delete window.Capacitor;
});

test.each([
  ["cancels the scan", "The scanning was cancelled", /^You have cancelled scan$/],
  ["has blocked the camera", "Couldn't scan because camera access wasn't provided", /^Camera access is required/],
])("says why no key card was scanned if the guest %s", async (_, message, shown) => {
  const CapacitorBarcodeScanner = { scanBarcode: () => Promise.reject(new Error(message)) };
  window.Capacitor = { Plugins: { CapacitorBarcodeScanner } } as never;
  renderScreen(<KeycardRegistrationEntry />);
  fireEvent.click(screen.getByRole("button", { name: "Scan my keycard" }));
  expect(await screen.findByText(shown)).toBeTruthy();
});
