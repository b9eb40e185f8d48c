import { type ComponentProps, useEffect, useState } from "react";
import type { SelectOption } from "#ui/forms/options/SelectOption";
import { SelectField } from "#ui/forms/SelectField";

const PORTION = 200;

type Props = Omit<Extract<ComponentProps<typeof SelectField>, { dateItinerary?: false }>, "options"> & {
  options: readonly SelectOption[];
};

/** A choice out of a thousand and more. Drawn at once, they would stop a slow phone for a second: they come in portions. */
export function LongSelectField({ options, ...field }: Props) {
  const [count, setCount] = useState(PORTION);
  useEffect(() => {
    if (count >= options.length) return;
    const timer = setTimeout(setCount, 0, count + PORTION);
    return () => clearTimeout(timer);
  }, [count, options]);
  const shown = options.filter(({ value }, index) => index < count || value === field.input.value);
  return <SelectField {...field} options={shown} />;
}
