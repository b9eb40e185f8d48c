import { useDispatch } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { Field } from "#forms/Field";
import { formActions } from "#forms/formActions";
import type { PartyMember } from "#state/types/account";
import { CheckboxField } from "#ui/fields/CheckboxField";
import { useFormValues } from "#ui/hooks/useFormValues";
import { ChoiceSection } from "#ui/layout/ChoiceSection";
import { GuestButtons } from "#ui/lists/GuestButtons";
import { Body2 } from "#ui/text/Typography";
import { type DiningCredits, pickCreditGuests } from "./getDiningCredits";

const FORM = FORM_NAMES.RESERVE_DINING;

/** Values of the `RESERVE_DINING` form that belong to this section. */
export interface ComplimentaryDiningValues {
  useComplimentaryDining: boolean;
  /** Ids of the guests whose credits are used. */
  selectedPromos: string[];
}

export const validateComplimentaryDining = ({
  useComplimentaryDining,
  selectedPromos,
}: Partial<ComplimentaryDiningValues>) =>
  useComplimentaryDining && !selectedPromos?.length
    ? { useComplimentaryDining: appMessages.selectAtLeastOneGuestCredit }
    : {};

interface Props {
  credits: DiningCredits;
  party: PartyMember[];
  /** Number of seats in the reservation. Each credit pays for one of them. */
  seatCount: number;
}

/** Section where the guest chooses whose package credits pay for the dinner. */
export function ComplimentaryDiningChoice({ credits, party, seatCount }: Props) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { useComplimentaryDining, selectedPromos = [] } = useFormValues(FORM) as Partial<ComplimentaryDiningValues>;
  const setCreditGuests = (ids: string[]) => dispatch(formActions.change(FORM, "selectedPromos", ids));
  const toggleGuest = (id: string) =>
    setCreditGuests(
      selectedPromos.includes(id) ? selectedPromos.filter((selected) => selected !== id) : [...selectedPromos, id],
    );

  return (
    <ChoiceSection title={formatMessage(appMessages.precruiseUseComplimentaryDining)}>
      {credits.eligible.length > 0 && (
        <Field
          name="useComplimentaryDining"
          component={CheckboxField}
          label={formatMessage(appMessages.precruiseSelectGuestCredits)}
          onChange={(isUsed: unknown) => setCreditGuests(isUsed ? pickCreditGuests(credits, seatCount) : [])}
        />
      )}
      {credits.isVenueExcluded && <Body2>{formatMessage(appMessages.precruiseNoComplimentaryDining)}</Body2>}
      {useComplimentaryDining && (
        <GuestButtons
          guests={credits.eligible.map(({ guest }) => guest)}
          party={party}
          isSelected={({ userID }) => selectedPromos.includes(userID)}
          isDisabled={({ userID }) => selectedPromos.length >= seatCount && !selectedPromos.includes(userID)}
          onSelect={({ userID }) => toggleGuest(userID)}
        />
      )}
    </ChoiceSection>
  );
}
