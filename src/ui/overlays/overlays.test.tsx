import { configureStore, Tuple } from "@reduxjs/toolkit";
import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import { type ReactNode, useState } from "react";
import { Provider } from "react-redux";
import { afterEach, beforeEach, describe, expect, it, vi } from "vitest";
import { AdobeAnalyticsProvider } from "#analytics/AdobeAnalyticsProvider";
import { initialState } from "#state/initialState";
import { EventActionButton } from "../buttons/EventActionButton";
import { LocaleProvider } from "../LocaleProvider";
import { LoadingOverlay } from "../loading/LoadingOverlay";
import { InteractiveTooltip } from "../tooltips/InteractiveTooltip";
import { BaseModal } from "./BaseModal";
import { BottomDrawer } from "./BottomDrawer";
import { closeTopLayer } from "./backButton";
import { NativeModal, type NativeModalProps } from "./NativeModal";
import { ResponsiveModal } from "./ResponsiveModal";

const store = configureStore({ reducer: () => initialState, middleware: () => new Tuple() });
const renderInApp = (children: ReactNode, container?: HTMLElement) =>
  render(
    <Provider store={store}>
      <LocaleProvider>
        <AdobeAnalyticsProvider>{children}</AdobeAnalyticsProvider>
      </LocaleProvider>
    </Provider>,
    { container },
  );

beforeEach(() => {
  vi.stubGlobal("matchMedia", () => ({ matches: false, addEventListener() {}, removeEventListener() {} }));
});
afterEach(() => {
  cleanup();
  delete window.Capacitor;
});

describe("NativeModal", () => {
  const openNativeModal = (type: NativeModalProps["type"]) => {
    const onButtonPress = vi.fn();
    renderInApp(<NativeModal isOpen type={type} message="Sure?" onButtonPress={onButtonPress} />);
    return onButtonPress;
  };

  it.each([
    ["ALERT", undefined, []],
    ["CONFIRM", { value: true }, [1]],
    ["CONFIRM", { value: false }, [2]],
    ["PROMPT", { value: "x", cancelled: false }, [1, { value: "x" }]],
    ["PROMPT", { value: "x", cancelled: true }, [2, { value: "x" }]],
  ] as const)("passes the result of a native %s dialog to `onButtonPress`: %j", async (type, answer, expected) => {
    const dialog = vi.fn(async () => answer);
    window.Capacitor = { Plugins: { Dialog: { alert: dialog, confirm: dialog, prompt: dialog } } } as never;
    const onButtonPress = openNativeModal(type);
    await act(async () => {});
    expect(dialog).toHaveBeenCalledTimes(1);
    expect(onButtonPress.mock.calls).toEqual([expected]);
    expect(screen.queryByText("Sure?")).toBeNull();
  });

  it("shows an alert that an iPhone has ignored because another one was open", async () => {
    const shown: string[] = [];
    let closeAlert: (() => void) | undefined;
    const alert = ({ message }: { message: string }) =>
      new Promise<void>((resolve) => {
        if (closeAlert) return;
        shown.push(message);
        closeAlert = () => {
          closeAlert = undefined;
          resolve();
        };
      });
    window.Capacitor = { Plugins: { Dialog: { alert } } } as never;
    const onEnd = vi.fn();
    const renderAlerts = (hasEnded: boolean) => (
      <Provider store={store}>
        <AdobeAnalyticsProvider>
          <NativeModal type="ALERT" isOpen={!hasEnded} message="Two minutes left" />
          <NativeModal type="ALERT" isOpen={hasEnded} message="Time is up" onButtonPress={onEnd} />
        </AdobeAnalyticsProvider>
      </Provider>
    );
    const { rerender } = render(renderAlerts(false));
    rerender(renderAlerts(true));
    expect(shown).toEqual(["Two minutes left"]);
    await act(async () => closeAlert?.());
    expect(shown).toEqual(["Two minutes left", "Time is up"]);
    expect(onEnd).not.toHaveBeenCalled();
    await act(async () => closeAlert?.());
    expect(onEnd).toHaveBeenCalledOnce();
    expect(shown).toHaveLength(2);
  });

  it.each([
    [true, "OK", [1, { value: "secret" }]],
    [true, "Cancel", [0]],
    [false, "OK", [1, { value: "secret" }]],
    [false, "Cancel", [2, { value: "secret" }]],
  ])("password dialog (phone app: %s): the %s button calls `onButtonPress` with %j", (isPhone, button, expected) => {
    const prompt = vi.fn();
    if (isPhone) window.Capacitor = { Plugins: { Dialog: { prompt } } } as never;
    const onButtonPress = openNativeModal("PASSWORD");
    const field = screen.getByLabelText<HTMLInputElement>("Sure?", { selector: "input" });
    fireEvent.change(field, { target: { value: "secret" } });
    fireEvent.click(screen.getByRole("button", { name: button }));
    expect(field.type).toBe("password");
    expect(onButtonPress.mock.calls).toEqual([expected]);
    expect(prompt).not.toHaveBeenCalled();
  });
});

it("provides a dialog's title and message to screen readers", () => {
  renderInApp(<NativeModal isOpen type="CONFIRM" title="Remove" message="Sure?" />);
  expect(screen.getByRole("alertdialog", { name: "Remove", description: "Sure?" })).toBeTruthy();
});

/** Screen with a drawer. The button in the drawer closes it and opens a dialog. */
function Screen() {
  const [open, setOpen] = useState("");
  return (
    <>
      <button type="button" onClick={() => setOpen("sheet")}>
        Options
      </button>
      <BottomDrawer isOpen={open === "sheet"} onCloseHandler={() => setOpen("")}>
        <button type="button" onClick={() => setOpen("dialog")}>
          Remove
        </button>
      </BottomDrawer>
      <ResponsiveModal isOpen={open === "dialog"} onButtonPress={() => setOpen("")}>
        <h2>Remove it?</h2>
      </ResponsiveModal>
    </>
  );
}

it("moves focus into an open dialog, and back to the page when the dialog closes", async () => {
  const root = document.createElement("div");
  root.id = "root";
  document.body.append(root);
  renderInApp(<Screen />, root);
  const pressButton = async (name: string) => {
    const button = screen.getByRole("button", { name });
    button.focus();
    await act(async () => fireEvent.click(button));
  };
  await pressButton("Options");
  expect(document.activeElement?.getAttribute("aria-label")).toBe("Close");
  expect(root.hasAttribute("inert")).toBe(true);

  await pressButton("Remove");
  expect(document.activeElement).toBe(screen.getByRole("dialog", { name: "Remove it?" }));
  expect(root.hasAttribute("inert")).toBe(true);

  await act(async () => fireEvent.keyDown(document.activeElement as Element, { key: "Escape" }));
  expect(document.activeElement?.textContent).toBe("Options");
  expect(root.hasAttribute("inert")).toBe(false);
  expect(document.body.hasAttribute("style")).toBe(false);
  root.remove();
});

const pressEsc = () => act(async () => fireEvent.keyDown(document.activeElement as Element, { key: "Escape" }));

it("Esc closes an open tooltip first, and then the surrounding dialog", async () => {
  const close = vi.fn();
  const dialog = (isUsed: boolean) => (
    <BaseModal isOpen onRequestClose={close} contentLabel="Tickets">
      <InteractiveTooltip title="Two a guest">?</InteractiveTooltip>
      {!isUsed && <button type="button">Add</button>}
    </BaseModal>
  );
  const { rerender } = render(dialog(false));
  const explanation = screen.getByRole("button", { name: "?" });
  explanation.focus();
  fireEvent.keyDown(explanation, { key: "Enter" });
  await pressEsc();
  expect(explanation.getAttribute("aria-expanded")).toBe("false");
  expect(close).not.toHaveBeenCalled();

  fireEvent.keyDown(explanation, { key: "Enter" });
  await act(async () => void closeTopLayer());
  expect(explanation.getAttribute("aria-expanded")).toBe("false");
  expect(close).not.toHaveBeenCalled();
  await act(async () => expect(closeTopLayer()).toBe(true));
  expect(close).toHaveBeenCalledOnce();
  expect(closeTopLayer()).toBe(false);
  close.mockClear();
  screen.getByText("Add").focus();
  rerender(dialog(true));
  expect(document.activeElement).toBe(document.body);
  await pressEsc();
  expect(close).toHaveBeenCalledOnce();
});

it("moves a drawer back into place if the device cancels the swipe", () => {
  renderInApp(
    <BottomDrawer isOpen onCloseHandler={() => {}}>
      Text
    </BottomDrawer>,
  );
  const sheet = screen.getByRole("dialog");
  const createTouch = (clientY: number) => ({ touches: [{ clientY }], changedTouches: [{ clientY }] });
  fireEvent.touchStart(sheet, createTouch(100));
  fireEvent.touchMove(sheet, createTouch(180));
  expect(sheet.style.transform).toContain("80px");
  fireEvent.touchCancel(sheet, createTouch(180));
  expect(sheet.style.transform).toBe("");
});

function tapButton(detail: number) {
  if (fireEvent.mouseDown(screen.getByRole("button"), { detail })) {
    fireEvent.click(screen.getByRole("button"), { detail });
  }
}

it("ignores the second tap of a double tap if it hits a different button", () => {
  const onPress = vi.fn();
  const button = (name: string) => (
    <button key={name} type="button" onClick={onPress}>
      {name}
    </button>
  );
  const { rerender } = render(button("Book"));
  tapButton(1);
  tapButton(2);
  expect(onPress).toHaveBeenCalledTimes(2);
  rerender(button("Messages"));
  tapButton(2);
  expect(onPress).toHaveBeenCalledTimes(2);
  tapButton(1);
  expect(onPress).toHaveBeenCalledTimes(3);
});

it.each([
  ["if the button's action has changed in between", { type: "CHECKMARK" }],
  ["if a loading overlay has briefly covered the button", { isSending: true }],
] as const)("ignores the second tap of a double tap %s", (_what, change) => {
  const onClick = vi.fn();
  const page = ({ type = "ADD", isSending = false }: { type?: "ADD" | "CHECKMARK"; isSending?: boolean }) => (
    <>
      <LoadingOverlay display={isSending} />
      <EventActionButton type={type} label="Yoga" onClick={onClick} />
    </>
  );
  const { rerender } = render(page({}));
  tapButton(1);
  rerender(page(change));
  rerender(page({ ...change, isSending: false }));
  tapButton(2);
  expect(onClick).toHaveBeenCalledOnce();
});
