import { cleanup, fireEvent, render, screen } from "@testing-library/react";
import type { ComponentProps } from "react";
import { afterEach, expect, it, test, vi } from "vitest";
import { Calendar } from "./Calendar";
import { endOfPeriod, startOfPeriod } from "./periods";
import { getWeekNumber } from "./weeks";

afterEach(cleanup);

type Props = ComponentProps<typeof Calendar>;
const renderCalendar = (props: Props) => {
  const onChange = vi.fn();
  render(<Calendar locale="en-US" onChange={onChange} {...props} />);
  return onChange;
};
const getTiles = () => [...screen.getByTestId("calendar__content").children] as HTMLButtonElement[];
const clickButton = (name: string | RegExp) => fireEvent.click(screen.getByRole("button", { name }));

// The calendar uses the device's time zone, so test one zone west and one east of Greenwich.
const zones = ["America/Juneau", "Pacific/Auckland"];
const repeatForEachZone = <Case extends object>(cases: Case[]) =>
  zones.flatMap((zone) => cases.map((testCase) => ({ zone, ...testCase })));

it.each(
  repeatForEachZone<{ how: string; props: Props; first: string; last: string; count: number }>([
    { how: "weeks from Sunday", props: {}, first: "January 28, 2024", last: "March 2, 2024", count: 35 },
    {
      how: "six weeks",
      props: { showFixedNumberOfWeeks: true },
      first: "January 28, 2024",
      last: "March 9, 2024",
      count: 42,
    },
    {
      how: "weeks from Monday",
      props: { calendarType: "iso8601" },
      first: "January 29, 2024",
      last: "March 3, 2024",
      count: 35,
    },
    {
      how: "no days of other months",
      props: { showNeighboringMonth: false },
      first: "February 1, 2024",
      last: "February 29, 2024",
      count: 29,
    },
  ]),
)("calendar in $zone shows February 2024 with $how", ({ zone, props, first, last, count }) => {
  vi.stubEnv("TZ", zone);
  renderCalendar({ value: new Date(2024, 1, 10), ...props });
  expect([getTiles()[0]?.ariaLabel, getTiles().at(-1)?.ariaLabel, getTiles().length]).toEqual([first, last, count]);
  expect(getTiles().filter(({ disabled }) => !disabled)).toHaveLength(29);
  expect(screen.getByRole("button", { pressed: true }).ariaLabel).toBe("February 10, 2024");
});

it.each(repeatForEachZone([{}]))("calendar in $zone enables only the days from `minDate` to `maxDate`", ({ zone }) => {
  vi.stubEnv("TZ", zone);
  const minDate = new Date(2024, 2, 5, 10);
  const onChange = renderCalendar({ value: minDate, minDate, maxDate: new Date(2024, 2, 12) });
  expect(getTiles().filter(({ disabled }) => !disabled)).toHaveLength(8);
  clickButton("March 5, 2024");
  clickButton("March 12, 2024");
  clickButton("March 13, 2024");
  expect(onChange.mock.calls.map(([date]) => date)).toEqual([minDate, new Date(2024, 2, 12)]);
});

test("calendar switches between the month, year and decade views", () => {
  renderCalendar({ defaultValue: new Date(2024, 2, 5) });
  clickButton("Mar");
  clickButton("June 2024");
  expect(screen.getByRole("button", { name: "Jun" })).toBeTruthy();
  clickButton("2024");
  expect(getTiles().map(({ textContent }) => textContent)).toEqual(
    Array.from({ length: 10 }, (_, year) => `${2021 + year}`),
  );
});

test("arrow keys move focus in the calendar by a day or a week", () => {
  renderCalendar({ value: new Date(2024, 2, 5), maxDate: new Date(2024, 2, 20) });
  screen.getByRole("button", { pressed: true }).focus();
  const reached = ["ArrowRight", "ArrowDown", "ArrowDown", "ArrowDown", "ArrowLeft", "ArrowUp"].map((key) => {
    fireEvent.keyDown(document.activeElement as Element, { key });
    return document.activeElement?.textContent;
  });
  expect(reached).toEqual(["6", "13", "20", "20", "19", "12"]);
});

test("calendar selects a range when its first and last days are tapped in either order", () => {
  const onChange = renderCalendar({ selectRange: true, defaultActiveStartDate: new Date(2024, 2, 1) });
  clickButton("March 9, 2024");
  clickButton("March 5, 2024");
  expect(onChange.mock.calls.map(([range]) => range)).toEqual([
    [new Date(2024, 2, 5), endOfPeriod("day", new Date(2024, 2, 9))],
  ]);
});

test("calendar centuries and decades start in a year that ends in 1", () => {
  const years = (["century", "decade"] as const).map((period) =>
    startOfPeriod(period, new Date(2000, 5, 1)).getFullYear(),
  );
  expect(years).toEqual([1901, 1991]);
  expect(() => startOfPeriod("week" as never, new Date())).toThrow("Invalid rangeType: week");
});

test("week numbers depend on the calendar type", () => {
  const numbers = [getWeekNumber(new Date(2021, 0, 1), "iso8601"), getWeekNumber(new Date(2021, 0, 1), "gregory")];
  expect([...numbers, getWeekNumber(new Date(2024, 11, 30), "iso8601")]).toEqual([53, 1, 1]);
});
