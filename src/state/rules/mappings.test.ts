import { expect, test } from "vitest";
import { appMessages } from "#brand/messages/appMessages";
import { mapAnchorPage, normalizeMeals, restaurantImageRefs } from "./content";
import { departureTimeDisplay } from "./departures";
import { buildDiningBookingRecord, findRestaurantForScheduleItem } from "./dining";

const file = (path: string) => ({ id: "", mimeType: "", name: "", path });
const page = (data: object) =>
  mapAnchorPage({
    id: "faq",
    name: "",
    path: "",
    root: "quillmar",
    type: "",
    files: { a: file("a.jpg") },
    data,
  } as never);

test.each<[object, object]>([
  [{ link: { text: "Go", url: "/spa" } }, { link: { type: "internal" } }],
  [{ link: { text: "Go", url: "https://a.example" } }, { link: { type: "external" } }],
  [{ link: { text: "Go", url: "/spa", action: "WIFI" } }, { link: { type: "action" } }],
  [{ link: { url: "/spa" } }, { link: { type: "" } }],
  [{ image: { alt: "A", img: { ref: "a" } } }, { image: { alt: "A", src: "a.jpg" } }],
])("converts the content page data %j to %j", (data, expected) => {
  expect(page(data)).toMatchObject({ id: "faq", root: "quillmar", ...expected });
  expect(page({ image: { img: { ref: "gone" } } })).not.toHaveProperty("image");
});

test("normalizes a restaurant's images and meals", () => {
  const images = restaurantImageRefs({ data: { logo: { ref: "a" }, food: { ref: "b" } }, files: { a: file("a.jpg") } });
  expect(images).toEqual({ logo: "a.jpg", food: null, venue: null });
  expect(normalizeMeals({ dinner: { pricing: 1 }, lunch: {} }).map(({ meal }) => meal)).toEqual(["lunch", "dinner"]);
  expect(normalizeMeals([{ meal: "Dinner" }])).toEqual([{ meal: "dinner" }]);
});

test("finds a reservation's restaurant by any of the restaurant's codes", () => {
  const lido = {
    restaurantKey: "lido",
    name: "Lido",
    brendockId: 12,
    additionalLocationCodes: ["LD"],
    meals: [{ meal: "dinner", title: "Supper" }],
  } as never;
  for (const item of [
    { restaurantKey: "lido" },
    { restaurantKey: "LD" },
    { restaurantKey: "12" },
    { brendockId: "12" },
  ]) {
    expect(findRestaurantForScheduleItem({ lido }, item)).toBe(lido);
  }
  expect(findRestaurantForScheduleItem({ lido }, { restaurantKey: "other" })).toEqual({});
  const item = { name: "Table for two", date: "2026-05-12T00:00:00", time: "19:00" };
  const dinner = buildDiningBookingRecord({ ...item, mealPeriod: "DINNER" }, lido);
  expect([dinner.displayName, dinner.time?.toISO()]).toEqual(["Supper", "2026-05-12T19:00:00.000Z"]);
  expect(buildDiningBookingRecord({ ...item, mealPeriod: "DAILY" }, lido).displayName).toBe("Table for two");
  expect(buildDiningBookingRecord({ name: "Wine", date: item.date }).time).toBeUndefined();
});

test.each([
  ["00:07", true, appMessages.atYourLeisure],
  ["soon", true, appMessages.atYourLeisure],
  ["2026-05-12T08:30:00", false, "8:30 AM"],
])('formats the departure time "%s"', (time, atYourLeisure, uiTextTime) => {
  expect(departureTimeDisplay(time)).toEqual({ atYourLeisure, uiTextTime });
});
