import type { Amenity } from "#state/types/venues";
import { Accordion } from "#ui/lists/Accordion";
import { AmenityForm } from "./AmenityForm";

interface Props {
  form: string;
  title: string;
  amenities?: readonly Amenity[];
  hasQuantities: boolean;
  isOpen: boolean;
  onToggle: () => void;
}

/** Collapsible section for one kind of service. It can't be opened if there is nothing to choose from. */
export function AmenitySection({ form, title, amenities = [], hasQuantities, isOpen, onToggle }: Props) {
  const isEmpty = !amenities.length;
  return (
    <Accordion
      id={form}
      headingLevel={2}
      elevation={2}
      summary={title}
      expandIcon={isEmpty ? null : undefined}
      expanded={isOpen && !isEmpty}
      onChange={isEmpty ? () => {} : onToggle}
      details={<AmenityForm form={form} amenities={amenities} hasQuantities={hasQuantities} />}
    />
  );
}
