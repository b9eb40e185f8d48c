import { filter, map } from "rxjs";
import { expect, test } from "vitest";
import { driveEpic } from "#net/driveEpic";
import type { AppEpic } from "#net/EpicDependencies";
import { createRootEpic } from "./createRootEpic";
import { epics } from "./epics";

const answers =
  (answer: () => string): AppEpic =>
  (action$) =>
    action$.pipe(
      filter(({ type }) => type === "ask"),
      map(() => ({ type: answer() })),
    );

test("an epic that fails is reported and goes on, one that can't start stays off, the others don't notice", () => {
  let calls = 0;
  const failsOnce = answers(() => {
    calls += 1;
    if (calls === 1) throw new Error("once");
    return "recovered";
  });
  const neverStarts: AppEpic = () => {
    throw new Error("never");
  };
  const { dispatch, emitted } = driveEpic(createRootEpic([neverStarts, failsOnce, answers(() => "fine")]));
  dispatch({ type: "ask" });
  dispatch({ type: "ask" });
  expect(emitted.map(([, { type }]) => type)).toEqual([
    "error/epicFailure",
    "error/epicFailure",
    "fine",
    "fine",
    "recovered",
  ]);
});

test("every epic is plugged in once, under a name of its own", () => {
  const names = epics.map(({ name }) => name);
  expect(names.filter((name, index) => !name || names.indexOf(name) !== index)).toEqual([]);
  expect(new Set(epics).size).toBe(epics.length);
});
