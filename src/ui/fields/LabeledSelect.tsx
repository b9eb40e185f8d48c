import { Divider } from "../layout/boxes";
import { Label, ScreenReaderOnly } from "../text/Typography";
import type { SelectProps } from "./BaseSelect";
import { PlainSelect } from "./PlainSelect";

/** Select below a label and a divider, e.g. at the top of a page. */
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
