import styled from "@emotion/styled";
import {
  type FocusEvent,
  type KeyboardEvent,
  type ReactNode,
  type RefObject,
  useEffect,
  useRef,
  useState,
} from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { formatAgeIfNameShared, joinNames, toTitleCase } from "#core/text";
import { Field } from "#forms/Field";
import { formActions } from "#forms/formActions";
import { selectParty } from "#state/selectors/account";
import { Button } from "#ui/buttons/Button";
import { CheckboxField } from "#ui/fields/CheckboxField";
import { TextField } from "#ui/fields/TextField";
import { FieldGrid } from "#ui/forms/FieldGrid";
import { FormError } from "#ui/forms/FormError";
import { useFormValues } from "#ui/hooks/useFormValues";
import { PlusIcon } from "#ui/icons/PlusIcon";
import { Collapsible } from "#ui/layout/Collapsible";
import { getScrollBehavior } from "#ui/styles/getScrollBehavior";
import { Body2, Body3, H3, H5 } from "#ui/text/Typography";
import { getUserByCabinAndLName } from "../actions";
import { waitlistActions } from "./reducers";
import { selectWaitlistError, selectWaitlistGuests } from "./selectors";
import { MAX_WAITLIST_GUESTS, type WaitlistFormValues } from "./validateWaitlistForm";
import { getGuestFieldName, getSelectedGuestIds, groupGuestsByCabin } from "./waitlistRules";

const FORM = FORM_NAMES.WAITLIST;
/** Section of the waitlist form with the fields for finding guests from another cabin. */
const LOOKUP_SECTION = FORM_NAMES.VIRTUAL_QUEUE_ADD_GUESTS;

/** Time until the panel has opened to its full height. */
const UNFOLD_MS = 500;
/** Time until the phone's keyboard has opened and covers the lower half of the screen. */
const KEYBOARD_MS = 400;

interface Props {
  /**
   * The form field after this section. It scrolls into view when the guest opens the search for guests from other
   * cabins.
   */
  nextField: RefObject<HTMLElement | null>;
}

/** Form section for choosing the guests for the waitlist, from the guest's own party and from other cabins. */
export function WaitlistGuestSelection({ nextField }: Props) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const party = useSelector(selectParty);
  // The search also finds the party if the guest enters their own cabin.
  const guestsOutsideParty = useSelector(selectWaitlistGuests).filter(
    ({ userID }) => !party.some((member) => member.userID === userID),
  );
  const { selectedGuests = {} } = useFormValues(FORM) as WaitlistFormValues;
  const count = getSelectedGuestIds(selectedGuests).length;

  useEffect(() => {
    dispatch(waitlistActions.cleanError());
    return () => void dispatch(waitlistActions.cleanError());
  }, [dispatch]);

  const removeCabin = (room: string, guests: readonly Guest[]) => {
    dispatch(waitlistActions.removeGuestsByRoom(room));
    const removedFieldNames = new Set(guests.map(({ userID }) => getGuestFieldName(userID)));
    const remainingGuests = Object.entries(selectedGuests).filter(([key]) => !removedFieldNames.has(key));
    dispatch(formActions.change(FORM, "selectedGuests", Object.fromEntries(remainingGuests)));
  };

  return (
    <Section>
      <div>
        <H3 component="h2" margin="0">
          {formatMessage(appMessages.waitlistTableForHeader)}
        </H3>
        <Body3>{formatMessage(appMessages.waitlistMaxGuestsWarning)}</Body3>
        {count > MAX_WAITLIST_GUESTS && (
          <Body2 color="error" role="alert">
            {formatMessage(appMessages.waitlistErrorTooManyGuests)}
          </Body2>
        )}
      </div>
      {groupGuestsByCabin(party).map((cabin) => (
        <CabinGuests key={cabin.roomNumber} {...cabin} />
      ))}
      {groupGuestsByCabin(guestsOutsideParty).map(({ roomNumber, guests }) => (
        <CabinGuests key={`found-${roomNumber}`} roomNumber={roomNumber} guests={guests}>
          <Button kind="text_link" type="button" onClick={() => removeCabin(roomNumber, guests)}>
            {formatMessage(appMessages.remove)}
          </Button>
        </CabinGuests>
      ))}
      <GuestLookup isFull={count >= MAX_WAITLIST_GUESTS} nextField={nextField} />
    </Section>
  );
}

interface Guest {
  userID: string;
  firstName?: string;
  lastName?: string;
  age?: number;
}

function CabinGuests({
  roomNumber,
  guests,
  children,
}: {
  roomNumber: string;
  guests: readonly Guest[];
  children?: ReactNode;
}) {
  const { formatMessage } = useIntl();
  const title = `${formatMessage(appMessages.waitlistRoomNumberLabel)} ${roomNumber}`;
  return (
    <Box role="group" aria-label={title}>
      <Header>
        <H5 component="h3" margin="0">
          {title}
        </H5>
        {children}
      </Header>
      {guests.map((guest) => (
        <Field
          key={guest.userID}
          name={`selectedGuests.${getGuestFieldName(guest.userID)}`}
          component={CheckboxField}
          label={toTitleCase(joinNames(guest)) + formatAgeIfNameShared(guest, guests)}
          noMargin
        />
      ))}
    </Box>
  );
}

/** Search for guests from another cabin, by cabin number and last name. */
function GuestLookup({ isFull, nextField }: Props & { isFull: boolean }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const error = useSelector(selectWaitlistError);
  const { [LOOKUP_SECTION]: lookup } = useFormValues(FORM) as WaitlistFormValues;
  const [isOpen, setIsOpen] = useState(false);

  const { panelRef, linkRef } = useFocusAfterToggle(isOpen);
  const hasSearchedRef = useScrollToPanel({ isOpen, error, panelRef, nextField });
  const scrollFieldIntoView = ({ target }: FocusEvent) => {
    if (target instanceof HTMLInputElement)
      setTimeout(() => target.scrollIntoView({ behavior: getScrollBehavior() }), KEYBOARD_MS);
  };

  const findGuests = () => {
    const room = lookup?.roomNumber?.trim();
    const name = lookup?.lastName?.trim();
    if (!room || !name || isFull) return;
    hasSearchedRef.current = true;
    dispatch(getUserByCabinAndLName(room, name, LOOKUP_SECTION));
  };
  const findGuestsOnEnter = (event: KeyboardEvent) => {
    if (event.key !== "Enter" || !(event.target instanceof HTMLInputElement)) return;
    // Prevent the Enter key from submitting the waitlist form around this panel.
    event.preventDefault();
    findGuests();
  };
  const cancel = () => {
    hasSearchedRef.current = false;
    dispatch(waitlistActions.cleanError());
    setIsOpen(false);
  };
  const field = { component: TextField, labeled: true, required: true, textTransform: "none" } as const;
  return (
    <div>
      {!isOpen && (
        <Button kind="text_link" type="button" disabled={isFull} onClick={() => setIsOpen(true)} ref={linkRef}>
          <PlusIcon width="14" height="14" /> {formatMessage(appMessages.waitlistAddGuestsLink)}
        </Button>
      )}
      <Collapsible isOpen={isOpen}>
        <LookupPanel
          ref={panelRef}
          tabIndex={-1}
          role="group"
          aria-label={formatMessage(appMessages.waitlistAddAGuest)}
          onKeyDown={findGuestsOnEnter}
          onFocus={scrollFieldIntoView}
        >
          <Header>
            <H5 component="h3" margin="0">
              {formatMessage(appMessages.waitlistAddAGuest)}
            </H5>
            <Button kind="text_link" type="button" onClick={cancel}>
              {formatMessage(appMessages.cancel)}
            </Button>
          </Header>
          {isOpen && Object.keys(error ?? {}).length > 0 && <FormError error={error} formName={LOOKUP_SECTION} />}
          <FieldGrid>
            <Field
              name={`${LOOKUP_SECTION}.roomNumber`}
              {...field}
              label={formatMessage(appMessages.waitListRoomNumber)}
            />
            <Field name={`${LOOKUP_SECTION}.lastName`} {...field} label={formatMessage(appMessages.lName)} />
          </FieldGrid>
          <Button kind="PRIMARY_CTA" type="button" disabled={isFull} onClick={findGuests}>
            {formatMessage(appMessages.waitlistAddGuests)}
          </Button>
        </LookupPanel>
      </Collapsible>
    </div>
  );
}

/**
 * Moves focus into the panel when it opens, and back to the link when it closes. Otherwise, focus would be lost,
 * because the tapped button disappears.
 */
function useFocusAfterToggle(isOpen: boolean) {
  const panelRef = useRef<HTMLDivElement>(null);
  const linkRef = useRef<HTMLButtonElement>(null);
  const wasOpenRef = useRef(isOpen);
  useEffect(() => {
    if (wasOpenRef.current === isOpen) return;
    wasOpenRef.current = isOpen;
    // The panel can't take focus before the first frame of its animation.
    const timer = setTimeout(() => (isOpen ? panelRef : linkRef).current?.focus({ preventScroll: true }), 50);
    return () => clearTimeout(timer);
  }, [isOpen]);
  return { panelRef, linkRef };
}

interface ScrollOptions {
  isOpen: boolean;
  /** Error from the last search. Each response sets a new object, even if the search was successful. */
  error: unknown;
  panelRef: RefObject<HTMLElement | null>;
  nextField: RefObject<HTMLElement | null>;
}

/**
 * Scrolls to the form field after this section when the panel opens. After a search, scrolls to the panel instead, to
 * show the error or the guests that were found. Returns a ref that must be set to true when a search starts.
 */
function useScrollToPanel({ isOpen, error, panelRef, nextField }: ScrollOptions) {
  const hasSearchedRef = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: scroll again after each search
  useEffect(() => {
    if (!isOpen) return;
    const scrollTarget = hasSearchedRef.current ? panelRef : nextField;
    const timer = setTimeout(() => scrollTarget.current?.scrollIntoView({ behavior: getScrollBehavior() }), UNFOLD_MS);
    return () => clearTimeout(timer);
  }, [isOpen, error, panelRef, nextField]);
  return hasSearchedRef;
}

const Section = styled.section({ display: "grid", gridTemplateColumns: "minmax(0, 1fr)", gap: "1rem" });

const Box = styled.div({
  display: "grid",
  gap: "0.5rem",
  padding: "1rem",
  borderRadius: "6px",
  border: `1px solid ${brandTheme.dividerColor}`,
});

/** With these scroll margins, a field's label stays visible when the field scrolls into view. */
const LookupPanel = styled(Box)({ outline: "none", scrollMarginTop: "7rem", "& input": { scrollMarginTop: "3rem" } });

const Header = styled.div({ display: "flex", alignItems: "center", justifyContent: "space-between", gap: "1rem" });
