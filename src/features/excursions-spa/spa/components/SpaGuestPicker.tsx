import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { joinNames, toTitleCase } from "#core/text";
import type { FieldRenderProps } from "#forms/Field";
import type { PartyMember } from "#state/shapes/account";
import { SelectableButtonList } from "#ui/lists/SelectableButtonList";
import { H5 } from "#ui/text/Typography";

interface Props extends FieldRenderProps {
  party: readonly PartyMember[];
  /** The guest whom the field stands for while it has none. */
  guest?: PartyMember;
}

export function SpaGuestPicker({ input, party, guest }: Props) {
  const { formatMessage } = useIntl();
  const bookingNumber = party[0]?.bookingNumber;
  return (
    <section>
      <H5 component="h2" margin="0 0 0.5rem">
        {formatMessage(appMessages.selectGuestFromBooking)}
        {bookingNumber && ` #${bookingNumber}`}
      </H5>
      <SelectableButtonList
        data={party}
        isSelected={({ item }) => item.userID === guest?.userID}
        onSelection={(_, { item }) => input.onChange(item)}
        renderItem={({ item }) => toTitleCase(joinNames(item))}
      />
    </section>
  );
}
