import { formatAgeIfNameShared, joinNames, toTitleCase } from "#core/text";
import type { PartyMember } from "#state/types/account";
import { SelectableButtonList } from "./SelectableButtonList";

interface Props {
  guests: readonly PartyMember[];
  /** Where they are some of it. */
  party?: readonly PartyMember[];
  isSelected: (guest: PartyMember) => boolean;
  isDisabled?: (guest: PartyMember) => boolean;
  onSelect: (guest: PartyMember) => void;
}

/** Members of the party to choose from, by their names. */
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
