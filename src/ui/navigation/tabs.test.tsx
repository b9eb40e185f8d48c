import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, expect, it } from "vitest";
import { DayStrip } from "./DayStrip";
import { HeaderTabBar } from "./HeaderTabBar";

afterEach(cleanup);

const texts = ["Inbox", "Chat", "Photos"];

it.each([
  [
    "page tabs",
    <HeaderTabBar
      key="pages"
      current={1}
      toggle={() => {}}
      options={texts.map((tab, index) => ({ index, tabProps: { tab } }))}
    />,
    ["Chat", "Photos", "Inbox"],
  ],
  ["day tabs", <DayStrip key="days" count={3} today={0} selected={1} onChange={() => {}} />, ["Day2", "Day3", "Today"]],
  [
    "day tabs without a selected day",
    <DayStrip key="none" count={3} today={-1} selected={-1} onChange={() => {}} />,
    ["Day1"],
  ],
])("the arrow keys move focus between %s", async (_kind, tabs, reached) => {
  render(tabs);
  await userEvent.tab();
  for (const text of reached) {
    expect(document.activeElement?.textContent).toBe(text);
    await userEvent.keyboard("{ArrowRight}");
  }
  await userEvent.tab();
  expect(document.activeElement).toBe(document.body);
  expect(screen.getAllByRole("tab")).toHaveLength(3);
});
