import { of } from "rxjs";
import { expect, test } from "vitest";
import { driveEpic } from "#net/driveEpic";
import { getBoardingPassAction, getBoardingPassSuccess } from "#state/actions/account";
import type { BoardingPass } from "#state/shapes/account";
import { epics } from "./epics";
import { reducers } from "./reducers";

test("a booking number goes into the address as text, whatever was typed", () => {
  const paths: string[] = [];
  const getJson = (path: string) => {
    paths.push(path);
    return of([]);
  };
  driveEpic(epics, { getJson }).dispatch(getBoardingPassAction(" qpc/402?a "));
  expect(paths).toEqual(["/checkin/v1.0.0/boardingPass/companyCode/QMR/booking/QPC%2F402%3FA/country/US"]);
});

const kept: BoardingPass = { checkinComplete: true };
const open: BoardingPass = { checkinComplete: false };
test.each([
  ["who has checked in has a pass", [open, kept], [kept]],
  ["nobody has", [open], []],
  ["no answer", undefined, []],
  ["not a list", { error: "busy" }, [kept]],
])("boarding passes: %s", (_, answer, passes) => {
  expect(reducers.account.boardingPass([kept], getBoardingPassSuccess(answer as BoardingPass[]))).toEqual(passes);
});
