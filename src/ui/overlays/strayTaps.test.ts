import { beforeEach, expect, it, vi } from "vitest";
import "./strayTaps";

/** A button at the place of the tap. */
function showButton() {
  const press = vi.fn();
  const button = document.createElement("button");
  button.addEventListener("click", press);
  document.body.replaceChildren(button);
  return { button, press };
}

const tap = (button: HTMLElement, detail: number) => {
  for (const type of ["mousedown", "click"]) button.dispatchEvent(new MouseEvent(type, { bubbles: true, detail }));
};

beforeEach(() => document.body.replaceChildren());

it("the second of two quick taps doesn't press what has taken the button's place", () => {
  const first = showButton();
  tap(first.button, 1);
  const second = showButton();
  tap(second.button, 2);
  expect([first, second].map(({ press }) => press.mock.calls.length)).toEqual([1, 0]);
  tap(second.button, 1);
  expect(second.press).toHaveBeenCalledTimes(1);
});

it("two quick taps on a button that stays press it twice", () => {
  const { button, press } = showButton();
  tap(button, 1);
  tap(button, 2);
  expect(press).toHaveBeenCalledTimes(2);
});
