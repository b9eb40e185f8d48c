import { render, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { MenuTileSection } from "./MenuTileSection";

test("removes tiles that are no longer in the menu, even if several have the same label", () => {
  const renderMenu = (...labels: string[]) => (
    <MenuTileSection menu={{ items: labels.map((label) => ({ label, icon: () => null })) }} />
  );
  const { rerender } = render(renderMenu("Wallet", "Dining", "Dining", "Spa"));
  rerender(renderMenu("Spa"));
  expect(screen.getAllByRole("link").map(({ textContent }) => textContent)).toEqual(["Spa"]);
});
