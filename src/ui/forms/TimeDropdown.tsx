import styled from "@emotion/styled";
import { Divider } from "../layout/Divider";
import { Label, ScreenReaderOnly } from "../text/Typography";
import { PlainSelect } from "./PlainSelect";

interface TimeDropdownProps {
  times: readonly string[];
  selectedIndex?: number;
  /** Gets the index of the chosen time, as text. */
  onChange: (index: string) => void;
  label: string;
  showLabel?: boolean;
}

const Box = styled.div({ margin: "10px 0" });

/** A choice among times. */
export function TimeDropdown({ times, selectedIndex = 0, onChange, label, showLabel = true }: TimeDropdownProps) {
  const ShownLabel = showLabel ? Label : ScreenReaderOnly;
  return (
    <Box>
      <ShownLabel component="label" htmlFor="timeDropdown">
        {label}
      </ShownLabel>
      {showLabel && <Divider />}
      <PlainSelect
        id="timeDropdown"
        value={selectedIndex}
        options={times.map((time, index) => ({ value: String(index), title: time }))}
        onChange={(event) => onChange(event.target.value)}
      />
    </Box>
  );
}
