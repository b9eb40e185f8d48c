import { expect, test } from "vitest";
import { parseIsoUtc } from "#core/time";
import type { PartyMember, TourEvent } from "../types/account";
import { toPlannerItems } from "./plannerItems";
import type { Reservation } from "./schedule";

const party: PartyMember[] = [
  { userID: "1", title: "Ms", firstName: "ADA", lastName: "LIND" },
  { userID: "2", firstName: "bo", lastName: "lind" },
];
const at = (time: string) => parseIsoUtc(`2026-05-12T${time}`);
const tourEvent = (subType: string, more: object): TourEvent => ({
  type: "TOUR_EVENT",
  subType,
  date: "2026-05-12T23:59:59.999Z",
  ...more,
});

const toCards = (reservation: Reservation, knowsTrains = true) =>
  toPlannerItems([reservation], { party, knowsTrains }).map(({ title, startTime, duration, avatarType, ...item }) => ({
    card: [title, startTime?.toFormat("HH:mm"), duration, avatarType, item.location]
      .map((part) => part ?? "")
      .join("|"),
    text: item.description,
  }));

test.each<[string, Reservation, string, readonly string[] | string | undefined]>([
  [
    "an excursion is listed at its meeting time",
    {
      type: "SHOREX",
      name: "Whales",
      dateDprt: "2026-05-12",
      meetingTime: "08:30",
      timeDprt: at("09:00"),
      ...{
        duration: 2.5,
        meetingPoint: "Pier 4",
        bookedUsers: ["2", "1", "9"],
        description: "<p>Bring <b>boots</b></p><p>Fish &amp; chips</p>",
      },
    },
    "Whales|08:30|150|SHOREX|Pier 4",
    ["Confirmed: Ms. Ada Lind, Bo Lind", "Bring boots", "Fish & chips"],
  ],
  [
    "an excursion without a fixed time is listed after items with a time",
    { type: "SHOREX", name: "Kayaks", dateDprt: "2026-05-12", meetingTime: "00:07" },
    "Kayaks|23:59||SHOREX|",
    [],
  ],
  [
    "a dinner shows its meal and the number of guests",
    { type: "DINING", name: "MAIN", displayName: "the grill", time: at("19:00"), mealPeriod: "DINNER", totalGuests: 1 },
    "the grill|19:00||LOCAL_DINING|",
    ["Dinner - The Grill", "Reserved for: 1 guest"],
  ],
  ["a dinner without details shows only its time", { type: "DINING", time: at("19:00") }, "|19:00||LOCAL_DINING|", []],
  [
    "a hosted dinner shows the host and the invited guests",
    { type: "DINING_EVENT", name: "Chef's Table", hostName: "BO LIND", guestNames: ["BO LIND", "ADA LIND"] },
    "Chef's Table|||LOCAL_DINING|",
    ["Hosted By: Bo Lind", "Booked For: Ada Lind"],
  ],
  [
    "a spa treatment shows the guest's name",
    {
      type: "SPA",
      name: "Massage",
      serviceDateTime: at("10:15"),
      duration: 50,
      bookedUsers: ["2"],
      description: null as never,
    },
    "Massage|10:15|50|SPA|",
    ["Guest: Bo Lind"],
  ],
  [
    "a saved event shows the ship's current data",
    {
      type: "EVENT",
      title: "Quiz",
      location: "Bar",
      startTime: at("15:00"),
      description: "<i>Fun</i>",
      event: { id: "E", title: "Quiz Night", location: "Atrium", startTime: at("16:00"), duration: 45 },
    },
    "Quiz Night|16:00|45||Atrium",
    "<i>Fun</i>",
  ],
])("%s", (_name, reservation, card, text) => {
  expect(toCards(reservation)).toEqual([{ card, text }]);
});

test("creates one planner card for each part of a land tour", () => {
  const flight = {
    flightDate: "2026-05-12",
    flightDepartureTime: "9:40 AM",
    flightCarrierName: "NA",
    flightNumber: "2",
  };
  const tour: Reservation = {
    type: "TOUR_EVENT",
    tourEvents: [
      tourEvent("FLIGHT", { description: "To Anchorage", ...flight }),
      tourEvent("FLIGHT", { ...flight, description: "Home", flightCarrierName: undefined, flightNumber: undefined }),
      tourEvent("TRANSFER", { name: "cruisetrain: DENALI" }),
      tourEvent("HOTEL", { name: " * " }),
      tourEvent("HOTEL", {}),
      tourEvent("LUNCH", { name: "LUNCH", description: "At noon<br/>" }),
    ],
  };
  expect(toCards(tour).map(({ card }) => card)).toEqual([
    "To Anchorage|09:40||LAND_TOURS_TRAVEL|NA 2",
    "Home|09:40||LAND_TOURS_TRAVEL|",
    "Cruisetrain: Denali|23:59||LAND_TOURS_TRAIN|",
    "Lunch|23:59||LAND_TOURS_MOUNTAIN|",
  ]);
  expect(toCards(tour, false)[2]?.card).toContain("LAND_TOURS_BUS");
  const [transfer] = tour.tourEvents?.slice(2) ?? [];
  const twice = toPlannerItems([{ type: "TOUR_EVENT", tourEvents: [transfer, transfer] as TourEvent[] }], { party });
  expect(new Set(twice.map(({ id }) => id)).size).toBe(2);
  expect(
    [{ type: "GIFT" }, { type: "XDINING_EVENT" }, { type: "TOUR_EVENT" }].flatMap((item) =>
      toCards(item as Reservation),
    ),
  ).toEqual([]);
});
