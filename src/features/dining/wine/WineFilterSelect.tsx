import { useId, useState } from "react";
import Select from "react-select";
import { brandTheme } from "#brand/theme/brandTheme";
import { toTitleCase } from "#core/text";
import { Label } from "#ui/text/Typography";

interface Props {
  label: string;
  /** Available options, in lower case like `value`. */
  options: readonly string[];
  value: readonly string[];
  onChange: (value: string[]) => void;
  disabled?: boolean;
  /** Number of selected options that are shown while the field isn't focused. */
  limitTags: number;
  size?: "small" | "medium";
}

interface Option {
  value: string;
  label: string;
}
const toOption = (value: string): Option => ({ value, label: toTitleCase(value) });

/** Searchable field for selecting several options. */
export function WineFilterSelect({ label, options, value, onChange, disabled, limitTags, size = "medium" }: Props) {
  const id = useId();
  const [hasFocus, setHasFocus] = useState(false);
  const visibleTagCount = hasFocus ? value.length : limitTags;
  const hiddenTagCount = value.length - visibleTagCount;
  return (
    <div>
      <Label component="label" htmlFor={id} display="block" margin="0 0 0.25rem" textTransform="capitalize">
        {label}
      </Label>
      <Select<Option, true, never>
        isMulti
        inputId={id}
        options={options.map(toOption)}
        value={value.map(toOption)}
        onChange={(chosen) => onChange(chosen.map((option) => option.value))}
        isDisabled={disabled}
        placeholder=""
        closeMenuOnSelect={false}
        onFocus={() => setHasFocus(true)}
        onBlur={() => setHasFocus(false)}
        styles={{
          control: (base) => ({ ...base, minHeight: size === "small" ? "2.75rem" : "3.5rem" }),
          valueContainer: (base) => ({
            ...base,
            ...(hiddenTagCount > 0 && { "&::after": { content: `"+${hiddenTagCount}"` } }),
          }),
          multiValue: (base, { index }) => ({
            ...base,
            display: index < visibleTagCount ? "flex" : "none",
            borderRadius: "1rem",
            background,
          }),
          multiValueLabel: (base) => ({ ...base, paddingLeft: "0.75rem", color: textColor, fontSize: "0.875rem" }),
          multiValueRemove: (base) => ({ ...base, borderRadius: "0 1rem 1rem 0", color: textColor }),
        }}
      />
    </div>
  );
}

const { background, textColor } = brandTheme.buttons.primaryCTA.default;
