import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { renderScreen } from "#ui/renderScreen";
import { Wallet } from "./Wallet";

const boardingPass = "Boarding Pass";
const cruisePass = "Tidewell Pass";

test.each<[string, dates: { sailDate: string; disembarkationDate?: string }, passes: string[]]>([
  ["before the voyage", { sailDate: "20260311", disembarkationDate: "20260318" }, [boardingPass]],
  ["before a voyage without an end date", { sailDate: "20260311" }, [boardingPass]],
  ["on the sail date", { sailDate: "20260310", disembarkationDate: "20260317" }, [boardingPass, cruisePass]],
  ["during the voyage", { sailDate: "20260309", disembarkationDate: "20260316" }, [cruisePass]],
  ["during a voyage without an end date", { sailDate: "20260309" }, [cruisePass]],
  ["on the last day", { sailDate: "20260303", disembarkationDate: "20260310" }, []],
])("shows the passes that the guest needs %s", (_, dates, passes) => {
  const booking = { bookingNumber: "QPC402", voyageName: "7-Day Alaska", ...dates };
  renderScreen(<Wallet />, {
    account: { boardingPass: [{ bookingNumber: "QPC402", checkinComplete: true }], cruiseBookings: [booking] },
    ship: { time: { shipTimeMillis: Date.parse("2026-03-10T12:00:00Z"), shipTimeZoneOffset: 0 } },
  });
  expect(screen.queryAllByRole("heading", { level: 2 }).map(({ textContent }) => textContent)).toEqual(passes);
});
