import { fireEvent, screen } from "@testing-library/react";
import { useState } from "react";
import { beforeEach, expect, test } from "vitest";
import { renderScreen } from "#ui/renderScreen";
import { ExploreVoyagesDrawer } from "./ExploreVoyagesDrawer";

/** Drawer with a row that closes it, like the rows for bulletins and species. */
function TestDrawer() {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <ExploreVoyagesDrawer isOpen={isOpen} onChange={setIsOpen}>
      <button type="button" onClick={() => setIsOpen(false)}>
        Sea otter
      </button>
    </ExploreVoyagesDrawer>
  );
}

beforeEach(() => void renderScreen(<TestDrawer />));

test("keeps the focus in the drawer when the guest selects a row and the drawer closes", () => {
  fireEvent.click(screen.getByText("Explore Voyages"));
  const row = screen.getByText("Sea otter");
  row.focus();
  fireEvent.click(row);
  expect(document.activeElement?.textContent).toBe("Explore Voyages");
});

test("opens the drawer when the guest drags its title up with the mouse", () => {
  const title = screen.getByText("Explore Voyages");
  fireEvent.mouseDown(title, { buttons: 1, clientY: 600 });
  fireEvent.mouseUp(title, { clientY: 560 });
  fireEvent.click(title);
  expect(title.getAttribute("aria-expanded")).toBe("true");
});
