import styled from "@emotion/styled";
import { LabeledSelect } from "./LabeledSelect";

interface TimeDropdownProps {
  times: readonly string[];
  selectedIndex?: number;
  /** Called with the index of the chosen time, as a string. */
  onChange: (index: string) => void;
  label: string;
  showLabel?: boolean;
}

/** Dropdown for choosing a time. */
export const TimeDropdown = ({ times, selectedIndex = 0, onChange, label, showLabel }: TimeDropdownProps) => (
  <Box>
    <LabeledSelect
      id="timeDropdown"
      label={label}
      showLabel={showLabel}
      value={selectedIndex}
      options={times.map((time, index) => ({ value: String(index), title: time }))}
      onChange={(event) => onChange(event.target.value)}
    />
  </Box>
);

const Box = styled.div({ margin: "10px 0" });
