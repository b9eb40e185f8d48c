import { formatAgeIfNameShared, joinNames, toTitleCase } from "#core/text";
import type { PartyMember } from "#state/types/account";
import { SelectableButtonList } from "./SelectableButtonList";

interface Props {
  guests: readonly PartyMember[];
  /**
   * The whole party, if `guests` is only part of it. If two members have the same name, the buttons also show their
   * ages.
   */
  party?: readonly PartyMember[];
  isSelected: (guest: PartyMember) => boolean;
  isDisabled?: (guest: PartyMember) => boolean;
  onSelect: (guest: PartyMember) => void;
}

/** Row of buttons that select guests by their names. */
export const GuestButtons = ({ guests, party = guests, isSelected, isDisabled, onSelect }: Props) => (
  <SelectableButtonList
    data={guests}
    isSelected={({ item }) => isSelected(item)}
    isDisabled={({ item }) => !!isDisabled?.(item)}
    onSelection={(_, { item }) => onSelect(item)}
    renderItem={({ item }) => toTitleCase(joinNames(item)) + formatAgeIfNameShared(item, party)}
    buttonProps={{ style: { minWidth: "min(9.375rem, 47vw)" } }}
  />
);
