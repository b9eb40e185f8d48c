import styled from "@emotion/styled";
import { useState } from "react";

interface Props {
  value: unknown;
  name?: string;
  isOpen?: boolean;
  /** Strings longer than this are truncated. Clicking a truncated string shows all of it. */
  foldTextsFrom?: number;
  /** Whether to show the number of entries of each object and array. Defaults to true. */
  showSizes?: boolean;
}

/** Tree view of any value, with expandable objects and arrays. */
export function RecordTree({ value, name, isOpen: isInitiallyOpen = false, ...settings }: Props) {
  const { foldTextsFrom = Number.POSITIVE_INFINITY, showSizes = true } = settings;
  const [isOpen, setIsOpen] = useState(isInitiallyOpen);
  const label = name !== undefined && <Name>{name}: </Name>;

  if (typeof value !== "object" || value === null) {
    const text = JSON.stringify(value) ?? String(value);
    const isTruncated = !isOpen && typeof value === "string" && value.length > foldTextsFrom;
    return (
      <Line>
        {label}
        {isTruncated ? (
          <ExpandButton type="button" onClick={() => setIsOpen(true)}>
            {text.slice(0, foldTextsFrom)}…
          </ExpandButton>
        ) : (
          text
        )}
      </Line>
    );
  }

  const entries = Object.entries(value);
  const size = showSizes ? entries.length : "…";
  const content = entries.length > 0 ? size : "";
  return (
    <details open={isOpen} onToggle={({ currentTarget }) => setIsOpen(currentTarget.open)}>
      <Summary>
        {label}
        {Array.isArray(value) ? `[${content}]` : `{${content}}`}
      </Summary>
      <Entries>
        {isOpen && entries.map(([key, entry]) => <RecordTree {...settings} key={key} name={key} value={entry} />)}
      </Entries>
    </details>
  );
}

const Line = styled.div({ padding: "0.25rem 0", overflowWrap: "anywhere" });
const Name = styled.span({ fontWeight: "bold" });
const Summary = styled.summary({ padding: "0.25rem 0", cursor: "pointer" });
const Entries = styled.div({ paddingLeft: "1rem" });
const ExpandButton = styled.button({
  padding: 0,
  border: "none",
  background: "none",
  color: "inherit",
  font: "inherit",
  cursor: "pointer",
});
