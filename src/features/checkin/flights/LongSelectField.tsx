import { useEffect, useState } from "react";
import { type OptionSelectFieldProps, SelectField } from "#ui/fields/SelectField";

const OPTIONS_PER_BATCH = 200;

/** A choice out of a thousand and more. Drawn at once, they would stop a slow phone for a second: they come in portions. */
export function LongSelectField({ options, ...field }: OptionSelectFieldProps) {
  const [count, setCount] = useState(OPTIONS_PER_BATCH);
  useEffect(() => {
    if (count >= options.length) return;
    const timer = setTimeout(setCount, 0, count + OPTIONS_PER_BATCH);
    return () => clearTimeout(timer);
  }, [count, options]);
  const shownOptions = options.filter(({ value }, index) => index < count || value === field.input.value);
  return <SelectField {...field} options={shownOptions} />;
}
