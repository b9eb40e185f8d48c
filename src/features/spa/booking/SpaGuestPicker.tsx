import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import type { FieldRenderProps } from "#forms/Field";
import type { PartyMember } from "#state/types/account";
import { ChoiceSection } from "#ui/layout/ChoiceSection";
import { GuestButtons } from "#ui/lists/GuestButtons";

interface Props extends FieldRenderProps {
  party: readonly PartyMember[];
  /** The selected guest. Defaults to the signed-in guest. */
  guest?: PartyMember;
}

export function SpaGuestPicker({ input, party, guest }: Props) {
  const { formatMessage } = useIntl();
  const bookingNumber = party[0]?.bookingNumber;
  const title = formatMessage(appMessages.selectGuestFromBooking);
  return (
    <ChoiceSection title={bookingNumber ? `${title} #${bookingNumber}` : title}>
      <GuestButtons guests={party} isSelected={({ userID }) => userID === guest?.userID} onSelect={input.onChange} />
    </ChoiceSection>
  );
}
