import { useEffect, useState } from "react";
import { type OptionSelectFieldProps, SelectField } from "#ui/fields/SelectField";

const OPTIONS_PER_BATCH = 200;

/**
 * Select field for more than a thousand options. Rendering all of them at once would block a slow phone for a second,
 * so they are added in batches. If no option has the field's value, e.g. the code of a small airport, the field shows
 * the value itself.
 */
export function LongSelectField({ options, ...field }: OptionSelectFieldProps) {
  const [count, setCount] = useState(OPTIONS_PER_BATCH);
  useEffect(() => {
    if (count >= options.length) return;
    const timer = setTimeout(setCount, 0, count + OPTIONS_PER_BATCH);
    return () => clearTimeout(timer);
  }, [count, options]);
  const selected = field.input.value as string;
  const shownOptions = options.filter(({ value }, index) => index < count || value === selected);
  const isListed = shownOptions.some(({ value }) => value === selected);
  return (
    <SelectField
      {...field}
      options={isListed ? shownOptions : [...shownOptions, { label: selected, value: selected }]}
    />
  );
}
