/*
 * Wraps a select so that debug panels can pass plain strings or value and title pairs.
 */
import { PlainSelect } from "#ui/fields/PlainSelect";

type Option = string | { value: string; title: string };

interface Props {
  label: string;
  /** Label of the empty option. */
  noneLabel?: string;
  value?: string;
  options: readonly Option[];
  onChoose: (value: string) => void;
}

const toOption = (option: Option) => (typeof option === "string" ? { value: option, title: option } : option);

/**
 * The empty option is disabled: it shows that nothing is chosen but cannot be picked. Without a
 * value, the select stays on the empty string.
 */
export const DebugSelect = ({ label, noneLabel, value = "", options, onChoose }: Props) => (
  <PlainSelect
    label={label}
    displayMargin={false}
    value={value}
    options={[
      ...(noneLabel === undefined ? [] : [{ value: "", title: noneLabel, disabled: true }]),
      ...options.map(toOption),
    ]}
    onChange={({ target }) => onChoose(target.value)}
  />
);
