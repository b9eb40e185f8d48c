import { expect, test } from "vitest";
import { createEventItem, createStateOnBoard, GUEST_ID } from "#state/createStateOnBoard";
import { initialState } from "#state/initialState";
import type { ScheduleItem } from "#state/types/account";
import {
  selectEventActivitiesForDate,
  selectEventsForSelectedDate,
  selectIsDisembarkationDateSelected,
  selectScheduleItemById,
} from "./selectors";

test("hides cancelled events and events that started more than half an hour ago", () => {
  const at = (id: string, time: string) => ({ id, startTime: `2026-05-12T${time}:00`, endTime: `2026-05-12T23:00:00` });
  const movedToToday = createEventItem("", { startTime: "2026-05-11T12:00:00", event: at("E6", "14:00") });
  const state = {
    ...createStateOnBoard("12:00", { EVENT: [createEventItem("12:00"), movedToToday] }),
    cruise: {
      ...initialState.cruise,
      allCruiseEvents: [
        at("E6", "14:00"),
        at("E5", "12:00"),
        at("E4", "11:31"),
        at("E3", "11:29"),
        { ...at("E2", "13:00"), active: false },
      ],
      eventActivities: [
        at("A1", "10:30"),
        at("A2", "10:45"),
        at("A3", "11:30"),
        { ...at("A4", "13:00"), active: false },
      ],
    },
  };
  expect(selectEventsForSelectedDate(state).map(({ id, addedToItinerary }) => [id, addedToItinerary])).toEqual([
    ["E4", false],
    ["E5", true],
    ["E6", true],
  ]);
  const { activeEventActivities, pastEventActivities } = selectEventActivitiesForDate(state, "2026-05-12");
  expect([activeEventActivities, pastEventActivities].map((list) => list.map(({ id }) => id))).toEqual([
    ["A3"],
    ["A2", "A1"],
  ]);
});

test("guests can cancel only their own event tickets", () => {
  const startTime = "2026-05-12T21:00:00";
  const seats = (id: number, show: string, users: string[]) =>
    createEventItem("21:00", { type: "XDINING_EVENT", id, users, event: { id: show } });
  const XDINING_EVENT = [seats(31, "X1", [GUEST_ID, "101"]), seats(32, "X1", ["102"]), seats(33, "X2", ["101"])];
  const allCruiseEvents = ["X1", "X2"].map((id) => ({ id, startTime }));
  const state = {
    ...createStateOnBoard("12:00", { XDINING_EVENT }),
    cruise: { ...initialState.cruise, allCruiseEvents },
  };
  expect(selectEventsForSelectedDate(state).map(({ bookingId }) => bookingId)).toEqual([31, undefined]);
});

test("finds an excursion in the schedule by its departure id", () => {
  const excursion: ScheduleItem = {
    type: "SHOREX",
    idTourDprt: 7,
    dateDprt: "2026-05-12",
    timeDprt: "09:00",
    bookedUsers: [GUEST_ID],
  };
  const state = createStateOnBoard("12:00", { EVENT: [createEventItem("09:00")], SHOREX: [excursion] });
  expect(selectScheduleItemById(state, "7")).toMatchObject({ type: "SHOREX", id: 7 });
});

test("the third day of a longer voyage doesn't count as the day of disembarkation", () => {
  expect(selectIsDisembarkationDateSelected(createStateOnBoard("12:00"))).toBe(false);
});
