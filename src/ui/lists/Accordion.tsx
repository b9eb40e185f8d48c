import styled from "@emotion/styled";
import { type ReactNode, useContext, useEffect, useState } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { systemColors } from "#brand/theme/systemColors";
import { ChevDownIcon } from "../icons/ChevDownIcon";
import { Divider } from "../layout/boxes";
import { COLLAPSE_DURATION_MS, Collapsible } from "../layout/Collapsible";
import { preventPropForwarding } from "../styles/preventPropForwarding";
import { AccordionContext, type AccordionSettings } from "./AccordionContext";

interface Props extends AccordionSettings {
  id: string;
  summary: ReactNode;
  /** Content of the panel. It is mounted only while the panel is open. */
  details: ReactNode;
  /** Icon after the summary, shown upside down while the panel is open. */
  expandIcon?: ReactNode;
  /** Whether the panel is open. Defaults to the state in its `AccordionGroup`. */
  expanded?: boolean;
  onChange?: () => void;
}

/** Whether to render a panel's details. They stay mounted until the closing animation has ended. */
function useIsExpandedOrClosing(isExpanded: boolean) {
  const [wasExpanded, setWasExpanded] = useState(isExpanded);
  useEffect(() => {
    const timer = setTimeout(() => setWasExpanded(isExpanded), COLLAPSE_DURATION_MS);
    return () => clearTimeout(timer);
  }, [isExpanded]);
  return isExpanded || wasExpanded;
}

/** Panel that expands and collapses when its summary is clicked. Put several panels into an `AccordionGroup`. */
export function Accordion(props: Props) {
  const { id, summary, details, expandIcon = <ChevDownIcon />, expanded, onChange, ...ownSettings } = props;
  const group = useContext(AccordionContext);
  const isExpanded = expanded ?? group?.expanded.has(id) ?? false;
  const hasDetails = useIsExpandedOrClosing(isExpanded);
  // The group's settings override the panel's own.
  const { dense, dark, divider, elevation, headingLevel } = { ...ownSettings, ...group?.settings };
  return (
    <Panel dense={dense} elevation={elevation} id={id}>
      {divider && <Divider width="90%" margin="0 auto" />}
      <Heading as={headingLevel && `h${headingLevel}`}>
        <Summary
          type="button"
          id={`${id}-header`}
          dark={dark}
          aria-controls={`${id}-content`}
          aria-expanded={isExpanded}
          onClick={onChange ?? (() => group?.toggle(id))}
        >
          <span>{summary}</span>
          <span className="expandIcon">{expandIcon}</span>
        </Summary>
      </Heading>
      <Collapsible isOpen={isExpanded} id={`${id}-content`}>
        {hasDetails && details}
      </Collapsible>
    </Panel>
  );
}

const Panel = styled(
  "div",
  preventPropForwarding("dense", "elevation"),
)<AccordionSettings>(({ dense, elevation }) => ({
  width: "100%",
  overflow: "hidden",
  background: brandTheme.white,
  marginTop: dense ? 0 : "0.5rem",
  marginBottom: dense ? 0 : "0.5rem",
  "&:first-of-type": { marginTop: 0 },
  "&:last-of-type": { marginBottom: 0 },
  ...(elevation && brandTheme.boxShadow),
}));

const Heading = styled.div({ margin: 0, font: "inherit" });

const Summary = styled(
  "button",
  preventPropForwarding("dark"),
)<{ dark?: boolean }>(({ dark }) => {
  const backgroundColor = dark ? brandTheme.background : brandTheme.white;
  const textColor = dark ? brandTheme.white : brandTheme.background;
  return {
    display: "flex",
    alignItems: "center",
    justifyContent: "space-between",
    gap: "0.5rem",
    boxSizing: "border-box",
    width: "100%",
    minHeight: "3rem",
    padding: "0.5rem 0.25rem 0.5rem 1rem",
    border: "none",
    font: "inherit",
    textAlign: "left",
    background: backgroundColor,
    cursor: "pointer",
    touchAction: "manipulation",
    WebkitTapHighlightColor: "transparent",
    color: textColor,
    // Raise the specificity to override the text components' colors.
    "&&& *": { color: textColor },
    "& .expandIcon": {
      flexShrink: 0,
      width: "2.5rem",
      height: "2.5rem",
      display: "grid",
      placeItems: "center",
      transition: "rotate 0.25s",
    },
    "&[aria-expanded=true] .expandIcon": { rotate: "180deg" },
    "&:focus-visible": {
      outline: `3px solid ${systemColors.focusBlue}`,
      outlineOffset: "-3px",
      ...(dark && { background: textColor, "&&&, &&& *": { color: backgroundColor } }),
    },
    "@media (prefers-reduced-motion: reduce)": { "& .expandIcon": { transition: "none" } },
  };
});
