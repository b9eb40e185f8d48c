/*
 * Lets a tester pick log namespaces, add new ones and store the choice for the next page load. The
 * flag list starts from the built-in categories and the stored entry, and the reducer then tracks
 * additions and removals. Ticks are left to the browser, so the save handler reads them from the
 * form instead of from React state. Saving asks for confirmation, writes the list and reloads;
 * until then, edits are lost when the panel unmounts.
 */
import { type FormEvent, useReducer } from "react";
import { LOG_CATEGORIES } from "#core/loggers";
import { Checkbox } from "#ui/fields/Checkbox";
import { OptionLabel } from "#ui/fields/OptionLabel";
import { buildDebugLoggerFlags, debugLoggerFlagsReducer } from "./debugLoggerFlags";
import { DebugButton, DebugButtonRow } from "./panelParts";

/** `localStorage` key of the enabled log namespaces. The loggers read this entry only when the page loads. */
const STORAGE_KEY = "debug";
/**
 * Links the checkboxes and the Apply and Reset buttons to a form that does not contain them. The
 * text input uses the other id, so pressing Enter there adds a flag and does not save.
 */
const FLAGS_FORM_ID = "debugFlagsForm";
const NEW_FLAG_FORM_ID = "addNewDebugFlagForm";

/**
 * Runs once per mount as the useReducer initializer. The stored entry may be null if nothing has
 * been saved yet.
 */
const readLoggerFlags = () => buildDebugLoggerFlags(Object.values(LOG_CATEGORIES), localStorage.getItem(STORAGE_KEY));

/** Form that selects which loggers write to the console. */
export function DebugLoggerPanel() {
  const [flags, changeFlags] = useReducer(debugLoggerFlagsReducer, null, readLoggerFlags);

  const saveFlags = (event: FormEvent<HTMLFormElement>) => {
    // Stops the browser from submitting the form itself, which would navigate away before the list
    // is stored.
    event.preventDefault();
    const checkedFlags = new Set(new FormData(event.currentTarget).getAll("flagToggle"));
    // Going through the flag keys keeps the list in display order. With a, b and c listed and c
    // and a ticked, the stored text is "a,c".
    const list = Object.keys(flags)
      .filter((flag) => checkedFlags.has(flag))
      .join();
    if (!window.confirm(`Update Debug Logger Flags?\n${list || "No flags"}`)) return;
    localStorage.setItem(STORAGE_KEY, list);
    // Must follow the write, since the loggers pick up the new list during the reload.
    window.location.reload();
  };
  const addFlag = (event: FormEvent<HTMLFormElement>) => {
    event.preventDefault();
    const flag = String(new FormData(event.currentTarget).get("newFlag")).trim();
    // Blank or space-only input is ignored, and the text stays in the field.
    if (!flag) return;
    changeFlags({ type: "ADD_FLAG", flag, builtIn: false });
    // Makes the new flag start out ticked, so it is included in the next save unless the tester
    // unticks it.
    changeFlags({ type: "SET_DEFAULT_CHECKED", flag });
    event.currentTarget.reset();
  };
  return (
    <>
      <form id={FLAGS_FORM_ID} onSubmit={saveFlags} hidden />
      <form id={NEW_FLAG_FORM_ID} onSubmit={addFlag} hidden />
      <ul>
        {Object.entries(flags).map(([flag, { builtIn, defaultChecked }]) => (
          <li key={flag}>
            <OptionLabel
              control={
                <Checkbox
                  id={flag}
                  name="flagToggle"
                  value={flag}
                  form={FLAGS_FORM_ID}
                  defaultChecked={defaultChecked}
                />
              }
            >
              {flag}
            </OptionLabel>{" "}
            {!builtIn && (
              <DebugButton aria-label={`Remove ${flag}`} onClick={() => changeFlags({ type: "REMOVE_FLAG", flag })}>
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
              form={NEW_FLAG_FORM_ID}
              placeholder="New debug flag"
              aria-label="New debug flag"
              autoCapitalize="none"
              autoComplete="off"
              style={{ font: "inherit", minHeight: "2.75rem" }}
            />
            <DebugButton type="submit" form={NEW_FLAG_FORM_ID} aria-label="Add">
              +
            </DebugButton>
            <DebugButton type="reset" form={NEW_FLAG_FORM_ID} aria-label="Clear">
              x
            </DebugButton>
          </DebugButtonRow>
        </li>
      </ul>
      <DebugButtonRow>
        <DebugButton type="submit" form={FLAGS_FORM_ID}>
          Apply & Reload
        </DebugButton>
        <DebugButton type="reset" form={FLAGS_FORM_ID}>
          Reset
        </DebugButton>
      </DebugButtonRow>
    </>
  );
}
