import { Divider } from "../layout/boxes";
import { Label, ScreenReaderOnly } from "../text/Typography";
import type { SelectProps } from "./BaseSelect";
import { PlainSelect } from "./PlainSelect";

/** A select under a label with a line, as at the head of a page. */
export function LabeledSelect({ label, showLabel = true, ...select }: SelectProps & { id: string }) {
  const LabelComponent = showLabel ? Label : ScreenReaderOnly;
  return (
    <>
      <LabelComponent component="label" htmlFor={select.id}>
        {label}
      </LabelComponent>
      {showLabel && <Divider margin="1px 0 8px" />}
      <PlainSelect {...select} />
    </>
  );
}
