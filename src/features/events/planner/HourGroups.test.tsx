import { render, screen } from "@testing-library/react";
import { DateTime } from "luxon";
import { expect, test } from "vitest";
import { HourGroups } from "./HourGroups";

test("keeps the focus when the first item of the hour leaves the list", () => {
  const items = [0, 15, 30].map((minute) => ({ id: minute, startTime: DateTime.utc(2026, 5, 9, 10, minute) }));
  const renderItem = ({ id }: { id: number }) => (
    <button key={id} type="button">
      {id}
    </button>
  );
  const { rerender } = render(<HourGroups items={items} renderItem={renderItem} />);
  const button = screen.getByRole("button", { name: "15" });
  button.focus();
  rerender(<HourGroups items={items.slice(1)} renderItem={renderItem} />);
  expect(document.activeElement).toBe(button);
});
