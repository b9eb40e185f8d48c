/*
 * Mounts a single page that shows form fields, dialogs, drawers, alerts and toasts together, on a
 * small Redux store of its own. The same form is drawn three times under different names and label
 * styles, with its state going through formReducer. Overlays are wrapped in Opener, which keeps an
 * open flag for each and hands it to a render function with a callback to close. The address's
 * hash can put an error page above all this. The store is created before the render call because
 * both the Provider and the form's Fail button use it.
 */
import { configureStore } from "@reduxjs/toolkit";
import { type ReactNode, useState } from "react";
import { createRoot } from "react-dom/client";
import { Provider } from "react-redux";
import { MemoryRouter } from "react-router";
import { AdobeAnalyticsProvider } from "#analytics/AdobeAnalyticsProvider";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { Field } from "#forms/Field";
import { formActions } from "#forms/formActions";
import { formReducer } from "#forms/formReducer";
import { initialState } from "#state/initialState";
import { CollapsibleAlert } from "#ui/alerts/CollapsibleAlert";
import { StyledAlert } from "#ui/alerts/StyledAlert";
import { TitledAlert } from "#ui/alerts/TitledAlert";
import { Button } from "#ui/buttons/Button";
import { ErrorFallback } from "#ui/errors/ErrorFallback";
import { LifeRing } from "#ui/errors/LifeRing";
import { AppForm } from "#ui/forms/AppForm";
import { CheckboxField } from "#ui/forms/CheckboxField";
import { Dropdown } from "#ui/forms/Dropdown";
import { FormErrors } from "#ui/forms/FormErrors";
import { OptionLabel } from "#ui/forms/OptionLabel";
import { PasswordField } from "#ui/forms/PasswordField";
import { RadioButton } from "#ui/forms/RadioButton";
import { RadioGroupField } from "#ui/forms/RadioGroupField";
import { SelectField } from "#ui/forms/SelectField";
import { TextField } from "#ui/forms/TextField";
import { TimeDropdown } from "#ui/forms/TimeDropdown";
import { LocaleProvider } from "#ui/LocaleProvider";
import { Spacer } from "#ui/layout/boxes";
import { BottomDrawer } from "#ui/overlays/BottomDrawer";
import { BottomSheetModal } from "#ui/overlays/BottomSheetModal";
import { DRAWER_ANCHORS } from "#ui/overlays/Drawer";
import { DrawerModal } from "#ui/overlays/DrawerModal";
import { FullScreenDialog } from "#ui/overlays/FullScreenDialog";
import { NativeModal } from "#ui/overlays/NativeModal";
import { TopDrawer } from "#ui/overlays/TopDrawer";
import { showToast } from "#ui/overlays/toasts/showToast";
import { ToastHost } from "#ui/overlays/toasts/ToastHost";
import { toast } from "#ui/overlays/toasts/toast";
import type { NativeModalType } from "#ui/overlays/useNativeDialog";
import { Body1, H2 } from "#ui/text/Typography";

/**
 * Takes form out of the initial state, so that others holds every remaining slice and the reducer
 * below can supply form separately.
 */
const { form: _form, ...others } = initialState;
/**
 * Store for this page alone. It starts from initialState, since no preloaded state is given and
 * the reducer's default applies on the first call.
 */
const store = configureStore({
  // The order of the spreads matters: state overrides others, and the form key comes last so that
  // the freshly reduced value wins over the old one in state. The other slices keep their
  // references whatever the action, while the root object is new after each one. A selector that
  // returns the whole root would therefore see a change on every dispatch.
  reducer: (state = initialState, action) => ({ ...others, ...state, form: formReducer(state.form, action) }),
  // Turns off the toolkit's development checks for serializable values and for mutation, so
  // neither reports what the forms put into state or actions. Calling defaults keeps the rest of
  // the standard middleware, thunks included; returning a plain list instead would lose it.
  middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
});

/**
 * Works in two stages: the names are given once, and the returned function is run on the form's
 * values. A name counts as missing when its value is falsy, so an unticked checkbox with false
 * fails like an absent field. For the names email, deck and terms and the values { email: "x",
 * terms: false }, the result is { deck: "Enter your deck", terms: "Enter your terms" }. When
 * nothing is missing the result is an empty object.
 */
const required = (names: string[]) => (values: Record<string, unknown>) =>
  Object.fromEntries(names.filter((name) => !values[name]).map((name) => [name, `Enter your ${name}`]));

/**
 * The label serves as the value too, so "Deck 4" becomes { label: "Deck 4", value: "Deck 4" } and
 * the form stores the visible text. Changing a label thus changes the stored value.
 */
const decks = ["Deck 4", "Deck 5", "Deck 10"].map((label) => ({ label, value: label }));

/**
 * Covers the different shapes an option can take: plain, with a description, and disabled. The
 * values are strings, not numbers, and the table field is not among the required names, so leaving
 * the first entry chosen gives no error from validate.
 */
const tables = [
  { value: "", label: "Choose a table" },
  { value: "2", label: "Table for two", description: "At the window, if there is one" },
  { value: "6", label: "A table with others", description: "Up to six guests" },
  { value: "8", label: "The captain's table", disabled: true },
];

/**
 * The name goes both to AppForm and to stopSubmit, and the two must agree for the Fail button to
 * reach this form's state. Each instance on the page needs its own name. The look is spread over
 * the first six fields only; the checkboxes, the table dropdown and the password field look the
 * same in all instances. Fail imitates a server's answer: it dispatches an _error object with
 * status 504 directly to the store, without any request.
 */
function Form({ name, look }: { name: string; look: { labeled?: boolean; labelWithin?: boolean } }) {
  // Despite its name, this checks email, deck and terms; the password entry is added separately in
  // validate.
  const checkPassword = required(["email", "deck", "terms"]);
  // The password entry is added for any values, so the result is never an empty object, even with
  // email, deck and terms filled in. It is a list of codes, while the other entries are sentences
  // to show. Placed after the spread, it would also win over a password message from the first
  // check.
  const validate = (values: Record<string, unknown>) => ({ ...checkPassword(values), password: ["min", "digits"] });
  return (
    <AppForm form={name} validate={validate} initialValues={{ city: "Vell Harbour" }}>
      <Field name="email" component={TextField} label="E-mail" type="email" required placeholder="you@home" {...look} />
      <Field name="city" component={TextField} label="City" {...look} />
      <Field name="cabin" component={TextField} label="Cabin" disabled {...look} />
      <Field name="born" component={TextField} label="Date of birth" type="date" {...look} />
      <Field name="notes" component={TextField} label="Notes" multiline rows={3} {...look} />
      <Field name="deck" component={SelectField} label="Deck" options={decks} required {...look} />
      <Field name="terms" component={CheckboxField} label="I agree to the terms and conditions" />
      <Field name="news" component={CheckboxField} label="Send me news" isSwitch isSpecial />
      <Field name="table" component={Dropdown} label="Table" options={tables} />
      <PasswordField showHidePassword showRequirements />
      <Button kind="PRIMARY_CTA" type="submit">
        Send
      </Button>{" "}
      <Button
        type="button"
        onClick={() =>
          store.dispatch(formActions.stopSubmit(name, { _error: { status: 504, data: { mdcKey: "K7" } } }))
        }
      >
        Fail
      </Button>
    </AppForm>
  );
}

/**
 * The trailing space keeps sentences apart when the text is repeated. One copy has 54 characters,
 * so repeat(3) gives 162 and repeat(40) gives 2160, which provides both short and long content for
 * the overlays.
 */
const words = "A quiet evening at sea, and breakfast in the harbour. ";

/**
 * Keeps the open flag for one overlay and leaves its markup to the children function. That
 * function runs while closed as well, so the overlay stays mounted and receives isOpen as false
 * rather than disappearing from the tree. The label is only the button's text; the lists below set
 * their keys separately.
 */
function Opener({ label, children }: { label: string; children: (isOpen: boolean, close: () => void) => ReactNode }) {
  // Starts closed, so no overlay covers the page on load. The state belongs to the instance, and
  // several openers may be open at once.
  const [isOpen, setIsOpen] = useState(false);
  // The close callback ignores its arguments and is a new function on each render, so it should
  // not be relied on as a stable dependency of an effect.
  return (
    <>
      <Button kind="TERTIARY_CTA" type="button" onClick={() => setIsOpen(true)}>
        {label}
      </Button>{" "}
      {children(isOpen, () => setIsOpen(false))}
    </>
  );
}

/**
 * The order here is the order of the buttons, and each value is also the label and the React key,
 * so duplicates are not allowed. The type annotation makes the compiler reject a value that
 * NativeModalType doesn't have.
 */
const kinds: NativeModalType[] = ["ALERT", "CONFIRM", "PROMPT", "PASSWORD"];

/** By the address's hash. */
const errorPages: Record<string, ReactNode> = {
  "#crash": <ErrorFallback error="The sea was too calm" resetErrorBoundary={() => {}} />,
  "#missing": <LifeRing />,
};

// The hash is read once, when this expression runs, and nothing listens for changes, so another
// error page appears only after a reload. A hash without an entry gives undefined, which React
// renders as nothing; the examples follow in either case. The element with id "root" must exist,
// as the cast only quiets the compiler and createRoot throws on null. MemoryRouter keeps
// navigation in memory, away from the browser's address. Note the differing names: toast has a
// "warn" method, while the alerts and showToast take "warning".
createRoot(document.getElementById("root") as HTMLElement).render(
  <Provider store={store}>
    <LocaleProvider>
      <MemoryRouter>
        <AdobeAnalyticsProvider>
          {errorPages[window.location.hash]}
          <Spacer top right bottom left style={{ fontFamily: brandTheme.typography.defaultFontFamily }}>
            <H2>Above</H2>
            <Form name="LOGIN" look={{}} />
            <H2>Labeled</H2>
            <Form name="REGISTRATION" look={{ labeled: true }} />
            <H2>Within</H2>
            <Form name="FEEDBACK" look={{ labelWithin: true }} />
            <H2>Alone</H2>
            <RadioGroupField value="Ann">
              {["Ann", "Ben"].map((name) => (
                <OptionLabel key={name} control={<RadioButton value={name} readOnly />}>
                  {name}
                </OptionLabel>
              ))}
            </RadioGroupField>
            <TimeDropdown label="Time" times={["9:00 AM", "10:30 AM"]} onChange={() => {}} />
            <FormErrors label={appMessages.errorFormLabel} errors={{ email: "Enter your email" }} />
            <H2>Dialogs</H2>
            {kinds.map((type) => (
              <Opener key={type} label={type}>
                {(isOpen, close) => (
                  <NativeModal
                    type={type}
                    isOpen={isOpen}
                    title="Cancel your dinner?"
                    message="Your table at half past seven will be given to other guests."
                    onButtonPress={close}
                  />
                )}
              </Opener>
            ))}
            <H2>Drawers</H2>
            {Object.values(DRAWER_ANCHORS).map((position) => (
              <Opener key={position} label={`from ${position}`}>
                {(isOpen, close) => (
                  <DrawerModal
                    open={isOpen}
                    position={position}
                    title="Terms and conditions"
                    message="Please review the terms below."
                    buttons={[{ label: "Agree" }, { label: "Not now" }]}
                    stickyButton={{ label: "Continue", onClick: close }}
                    onButtonPress={close}
                  >
                    <Body1>{words.repeat(3)}</Body1>
                  </DrawerModal>
                )}
              </Opener>
            ))}
            <Opener label="Sheet">
              {(isOpen, close) => (
                <BottomDrawer isOpen={isOpen} onCloseHandler={close} drawerTitle="Filter">
                  <Body1>{words.repeat(40)}</Body1>
                </BottomDrawer>
              )}
            </Opener>
            <Opener label="Top page">
              {(isOpen, close) => (
                <TopDrawer isOpen={isOpen} onCloseHandler={close} drawerTitle="Buy">
                  <Body1>{words.repeat(4)}</Body1>
                </TopDrawer>
              )}
            </Opener>
            <Opener label="Full screen">
              {(isOpen, close) => (
                <FullScreenDialog open={isOpen} onClose={close}>
                  <Body1>{words.repeat(40)}</Body1>
                </FullScreenDialog>
              )}
            </Opener>
            <Opener label="Bottom sheet">
              {(isOpen, close) => (
                <BottomSheetModal isOpen={isOpen} closeHandler={close}>
                  <Body1>{words.repeat(4)}</Body1>
                </BottomSheetModal>
              )}
            </Opener>
            <H2>Notices</H2>
            {(["success", "error", "info", "warning"] as const).map((severity) => (
              <div key={severity}>
                <TitledAlert severity={severity} title="Booked">
                  {words}
                </TitledAlert>
                <TitledAlert severity={severity} variant="filled">
                  {words}
                </TitledAlert>
                <StyledAlert severity={severity} onClose={() => {}}>
                  {words}
                </StyledAlert>
              </div>
            ))}
            <CollapsibleAlert open message={words} onClick={() => {}} />
            <H2>Toasts</H2>
            {(["success", "error", "info", "warn"] as const).map((kind) => (
              <Button key={kind} type="button" onClick={() => toast[kind]("Your table is booked for half past seven.")}>
                {kind}
              </Button>
            ))}
            {(["success", "error", "info", "warning"] as const).map((color) => (
              <Button
                key={color}
                type="button"
                onClick={() =>
                  showToast("Removed from your plan.", { variant: "standard", color, showUndo: true, autoClose: 50000 })
                }
              >
                {color} with Undo
              </Button>
            ))}
          </Spacer>
          <ToastHost />
        </AdobeAnalyticsProvider>
      </MemoryRouter>
    </LocaleProvider>
  </Provider>,
);
