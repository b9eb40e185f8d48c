import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { toTitleCase } from "#core/text";
import { focusRing } from "../styles/focusRing";
import { DEFAULT_SPACER_SIZE } from "../styles/spacingMixin";
import { H5, Link } from "../text/Typography";

export interface SectionAction {
  label?: string;
  onClick?: () => void;
}

interface Props {
  title?: ReactNode;
  /** Link next to the title. It is rendered only if both `label` and `onClick` are set. */
  action?: SectionAction;
  children?: ReactNode;
}

/** Section with a title and an optional link, usually for a horizontally scrolling row of tiles. */
export function ContentSection({ title, action: { label, onClick } = {}, children }: Props) {
  const actionName = [label, title].filter((part) => typeof part === "string" && part).join(" ");
  return (
    <Section>
      <Header>
        <H5 component="h2" margin="0">
          {title}
        </H5>
        {label && onClick && (
          <Action component="button" type="button" role="button" aria-label={toTitleCase(actionName)} onClick={onClick}>
            {label}
          </Action>
        )}
      </Header>
      {children}
    </Section>
  );
}

const Section = styled.section({ display: "grid", gridTemplateColumns: "minmax(0, 1fr)", rowGap: "0.5rem" });

const Header = styled.div({
  display: "flex",
  flexWrap: "wrap",
  alignItems: "baseline",
  justifyContent: "space-between",
  gap: "0 1rem",
  padding: `0 ${DEFAULT_SPACER_SIZE}`,
  // At large font sizes, wrap the link below the title.
  "& > h2": { flex: "1 1 7em" },
});

const Action = styled(Link)({
  flexShrink: 0,
  padding: "0.5rem 0",
  border: "none",
  background: "none",
  cursor: "pointer",
  ...focusRing,
});
