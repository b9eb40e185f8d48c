import { Divider } from "../layout/boxes";
import { Label, ScreenReaderOnly } from "../text/Typography";
import type { SelectProps } from "./BaseSelect";
import { PlainSelect } from "./PlainSelect";

/** A select under a label with a line, as at the head of a page. */
export function HeadedSelect({ label, showLabel = true, ...select }: SelectProps & { id: string }) {
  const ShownLabel = showLabel ? Label : ScreenReaderOnly;
  return (
    <>
      <ShownLabel component="label" htmlFor={select.id}>
        {label}
      </ShownLabel>
      {showLabel && <Divider margin="1px 0 8px" />}
      <PlainSelect {...select} />
    </>
  );
}
