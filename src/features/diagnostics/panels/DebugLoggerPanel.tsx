/*
 * Edits the list of debug flags kept in localStorage and reloads the page to apply it. The reducer
 * holds which flags are listed and their default ticks, while the current ticks live in the
 * uncontrolled checkboxes until the form is submitted. Two hidden forms split the work: one saves
 * the ticked flags, the other adds a new flag to the list. Adding or removing a flag changes only
 * the reducer state, so nothing is stored until the tester applies and confirms.
 */
import { type FormEvent, useReducer } from "react";
import { LOG_CATEGORIES } from "#core/loggers";
import { Checkbox } from "#ui/forms/Checkbox";
import { OptionLabel } from "#ui/forms/OptionLabel";
import { DebugButton, DebugButtonRow } from "../components/panelParts";
import { debugLoggerFlagsReducer, initialDebugLoggerFlags } from "../model/debugLoggerFlags";

/** The loggers read the list when the page loads. */
const STORE_KEY = "debug";
/**
 * The inputs and buttons sit outside the form elements and join them through this id in their form
 * attribute.
 */
const CHOICE_FORM = "debugFlagsForm";
const NEW_FLAG_FORM = "addNewDebugFlagForm";

/**
 * Passed to useReducer as its initializer, so storage is read when the panel mounts and not on
 * each render.
 */
const readFlags = () => initialDebugLoggerFlags(Object.values(LOG_CATEGORIES), localStorage.getItem(STORE_KEY));

/** Chooses what the app writes to the console. */
export function DebugLoggerPanel() {
  const [flags, change] = useReducer(debugLoggerFlagsReducer, null, readFlags);

  const apply = (event: FormEvent<HTMLFormElement>) => {
    event.preventDefault();
    // FormData leaves out unticked checkboxes, so the set holds just the chosen flags.
    const chosen = new Set(new FormData(event.currentTarget).getAll("flagToggle"));
    const list = Object.keys(flags)
      .filter((flag) => chosen.has(flag))
      .join();
    // Cancelling leaves both the stored list and the ticks as they are. An empty list can be saved
    // too, and the dialog then shows "No flags".
    if (!window.confirm(`Update Debug Logger Flags?\n${list || "No flags"}`)) return;
    localStorage.setItem(STORE_KEY, list);
    window.location.reload();
  };
  const add = (event: FormEvent<HTMLFormElement>) => {
    event.preventDefault();
    const flag = String(new FormData(event.currentTarget).get("newFlag")).trim();
    if (!flag) return;
    // The reducer handles the two actions in this order, so the flag is added before its default
    // tick is set.
    change({ type: "ADD_FLAG", flag, builtIn: false });
    change({ type: "SET_DEFAULT_CHECKED", flag });
    event.currentTarget.reset();
  };
  return (
    <>
      <form id={CHOICE_FORM} onSubmit={apply} hidden />
      <form id={NEW_FLAG_FORM} onSubmit={add} hidden />
      <ul>
        {Object.entries(flags).map(([flag, { builtIn, defaultChecked }]) => (
          <li key={flag}>
            <OptionLabel
              control={
                <Checkbox id={flag} name="flagToggle" value={flag} form={CHOICE_FORM} defaultChecked={defaultChecked} />
              }
            >
              {flag}
            </OptionLabel>{" "}
            {!builtIn && (
              <DebugButton aria-label={`Remove ${flag}`} onClick={() => change({ type: "REMOVE_FLAG", flag })}>
                -
              </DebugButton>
            )}
          </li>
        ))}
        <li>
          <DebugButtonRow>
            <input
              id="newFlag"
              name="newFlag"
              form={NEW_FLAG_FORM}
              placeholder="New debug flag"
              aria-label="New debug flag"
              autoCapitalize="none"
              autoComplete="off"
              style={{ font: "inherit", minHeight: "2.75rem" }}
            />
            <DebugButton type="submit" form={NEW_FLAG_FORM} aria-label="Add">
              +
            </DebugButton>
            <DebugButton type="reset" form={NEW_FLAG_FORM} aria-label="Clear">
              x
            </DebugButton>
          </DebugButtonRow>
        </li>
      </ul>
      <DebugButtonRow>
        <DebugButton type="submit" form={CHOICE_FORM}>
          Apply & Reload
        </DebugButton>
        <DebugButton type="reset" form={CHOICE_FORM}>
          Reset
        </DebugButton>
      </DebugButtonRow>
    </>
  );
}
