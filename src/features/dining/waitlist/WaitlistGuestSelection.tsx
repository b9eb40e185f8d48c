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
import { ageOfNamesake, joinNames, toTitleCase } from "#core/text";
import { Field } from "#forms/Field";
import { formActions } from "#forms/formActions";
import { selectParty, selectWaitlistError, selectWaitlistGuests } from "#state/selectors/account";
import { Button } from "#ui/buttons/Button";
import { CheckboxField } from "#ui/forms/CheckboxField";
import { FieldGrid } from "#ui/forms/FieldGrid";
import { FormError } from "#ui/forms/FormError";
import { TextField } from "#ui/forms/TextField";
import { useFormValues } from "#ui/hooks/useFormValues";
import { usePatientDispatch } from "#ui/hooks/usePatientDispatch";
import { PlusIcon } from "#ui/icons/PlusIcon";
import { Fold } from "#ui/layout/Fold";
import { smoothly } from "#ui/media/smoothly";
import { Body2, Body3, H3, H5 } from "#ui/text/Typography";
import { getUserByCabinAndLName } from "../actions";
import { groupGuestsByCabin, guestKey, tickedGuests } from "../model/waitlist";
import { MOST_GUESTS, type WaitlistValues } from "./validateWaitlistForm";
import { waitlistActions } from "./waitlistSlice";

const FORM = FORM_NAMES.WAITLIST;
const LOOKUP = FORM_NAMES.VIRTUAL_QUEUE_ADD_GUESTS;

/** Milliseconds until the panel has its height, and until a phone's keyboard covers the screen's lower half. */
const [UNFOLDED, KEYBOARD_SHOWN] = [500, 400];

interface Props {
  /** The question that follows. It comes into sight as the guest looks for others. */
  nextField: RefObject<HTMLElement | null>;
}

/** Who comes along: guests of the own party, and of other cabins. */
export function WaitlistGuestSelection({ nextField }: Props) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const party = useSelector(selectParty);
  const found = useSelector(selectWaitlistGuests);
  const { selectedGuests = {} } = useFormValues(FORM) as WaitlistValues;
  const count = tickedGuests(selectedGuests).length;

  useEffect(() => {
    dispatch(waitlistActions.cleanError());
    return () => void dispatch(waitlistActions.cleanError());
  }, [dispatch]);

  const remove = (room: string, guests: readonly Guest[]) => {
    dispatch(waitlistActions.removeGuestsByRoom(room));
    const removed = new Set(guests.map(({ userID }) => guestKey(userID)));
    const others = Object.entries(selectedGuests).filter(([key]) => !removed.has(key));
    dispatch(formActions.change(FORM, "selectedGuests", Object.fromEntries(others)));
  };

  return (
    <Section>
      <div>
        <H3 component="h2" margin="0">
          {formatMessage(appMessages.waitlistTableForHeader)}
        </H3>
        <Body3>{formatMessage(appMessages.waitlistMaxGuestsWarning)}</Body3>
        {count > MOST_GUESTS && (
          <Body2 color="error" role="alert">
            {formatMessage(appMessages.waitlistErrorTooManyGuests)}
          </Body2>
        )}
      </div>
      {groupGuestsByCabin(party).map((cabin) => (
        <Cabin key={cabin.roomNumber} {...cabin} />
      ))}
      {groupGuestsByCabin(found).map(({ roomNumber, guests }) => (
        <Cabin key={`found-${roomNumber}`} roomNumber={roomNumber} guests={guests}>
          <Button kind="text_link" type="button" onClick={() => remove(roomNumber, guests)}>
            {formatMessage(appMessages.remove)}
          </Button>
        </Cabin>
      ))}
      <GuestLookup isFull={count >= MOST_GUESTS} nextField={nextField} />
    </Section>
  );
}

interface Guest {
  userID: string;
  firstName?: string;
  lastName?: string;
  age?: number;
}

function Cabin({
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
          name={`selectedGuests.${guestKey(guest.userID)}`}
          component={CheckboxField}
          label={toTitleCase(joinNames(guest)) + ageOfNamesake(guest, guests)}
          noMargin
        />
      ))}
    </Box>
  );
}

/** Finds guests of another cabin by its number and their name. */
function GuestLookup({ isFull, nextField }: Props & { isFull: boolean }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const error = useSelector(selectWaitlistError);
  const { [LOOKUP]: lookup } = useFormValues(FORM) as WaitlistValues;
  const { send } = usePatientDispatch(getUserByCabinAndLName.type);
  const [isOpen, setIsOpen] = useState(false);

  // What was pressed is gone: the focus goes into the panel, and comes back to the link.
  const panel = useRef<HTMLDivElement>(null);
  const link = useRef<HTMLButtonElement>(null);
  const wasOpen = useRef(isOpen);
  useEffect(() => {
    if (wasOpen.current === isOpen) return;
    wasOpen.current = isOpen;
    // What unfolds can't have the focus before its first frame.
    const timer = setTimeout(() => (isOpen ? panel : link).current?.focus({ preventScroll: true }), 50);
    return () => clearTimeout(timer);
  }, [isOpen]);

  // The answer stands in the panel when nobody was found, else right above it.
  const hasAsked = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each answer sets the error anew
  useEffect(() => {
    if (!isOpen) return;
    const shown = hasAsked.current ? panel : nextField;
    const timer = setTimeout(() => shown.current?.scrollIntoView({ behavior: smoothly() }), UNFOLDED);
    return () => clearTimeout(timer);
  }, [isOpen, error, nextField]);
  const liftField = ({ target }: FocusEvent) => {
    if (target instanceof HTMLInputElement)
      setTimeout(() => target.scrollIntoView({ behavior: smoothly() }), KEYBOARD_SHOWN);
  };

  const find = () => {
    const [room, name] = [lookup?.roomNumber?.trim(), lookup?.lastName?.trim()];
    if (!room || !name || isFull) return;
    hasAsked.current = true;
    send(getUserByCabinAndLName(room, name, LOOKUP));
  };
  const findOnEnter = (event: KeyboardEvent) => {
    if (event.key !== "Enter" || !(event.target instanceof HTMLInputElement)) return;
    // The form around it has a button of its own.
    event.preventDefault();
    find();
  };
  const cancel = () => {
    hasAsked.current = false;
    dispatch(waitlistActions.cleanError());
    setIsOpen(false);
  };
  const field = { component: TextField, labeled: true, required: true, textTransform: "none" } as const;
  return (
    <div>
      {!isOpen && (
        <Button kind="text_link" type="button" disabled={isFull} onClick={() => setIsOpen(true)} ref={link}>
          <PlusIcon width="14" height="14" /> {formatMessage(appMessages.waitlistAddGuestsLink)}
        </Button>
      )}
      <Fold isOpen={isOpen}>
        <Lookup
          ref={panel}
          tabIndex={-1}
          role="group"
          aria-label={formatMessage(appMessages.waitlistAddAGuest)}
          onKeyDown={findOnEnter}
          onFocus={liftField}
        >
          <Header>
            <H5 component="h3" margin="0">
              {formatMessage(appMessages.waitlistAddAGuest)}
            </H5>
            <Button kind="text_link" type="button" onClick={cancel}>
              {formatMessage(appMessages.cancel)}
            </Button>
          </Header>
          {isOpen && Object.keys(error ?? {}).length > 0 && <FormError error={error} formName={LOOKUP} />}
          <FieldGrid>
            <Field name={`${LOOKUP}.roomNumber`} {...field} label={formatMessage(appMessages.waitListRoomNumber)} />
            <Field name={`${LOOKUP}.lastName`} {...field} label={formatMessage(appMessages.lName)} />
          </FieldGrid>
          <Button kind="PRIMARY_CTA" type="button" disabled={isFull} onClick={find}>
            {formatMessage(appMessages.waitlistAddGuests)}
          </Button>
        </Lookup>
      </Fold>
    </div>
  );
}

const Section = styled.section({ display: "grid", gridTemplateColumns: "minmax(0, 1fr)", gap: "1rem" });

const Box = styled.div({
  display: "grid",
  gap: "0.5rem",
  padding: "1rem",
  borderRadius: "6px",
  border: `1px solid ${brandTheme.dividerColor}`,
});

/** Its fields keep their labels in sight. */
const Lookup = styled(Box)({ outline: "none", scrollMarginTop: "7rem", "& input": { scrollMarginTop: "3rem" } });

const Header = styled.div({ display: "flex", alignItems: "center", justifyContent: "space-between", gap: "1rem" });
