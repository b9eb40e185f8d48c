/** A text of the catalogue. The text shown is always `defaultMessage`, in ICU message syntax; the `id` selects nothing. */
export interface MessageDescriptor {
  id: string;
  defaultMessage: string;
}
