import styled from "@emotion/styled";
import type { ReactElement, ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { Body3 } from "../text/Typography";

interface Props {
  icon: ReactElement;
  header: ReactNode;
  /** Whether the content extends to the right edge, e.g. to align prices there. */
  isWide?: boolean;
  children: ReactNode;
}

/** Section of a price summary with a round icon on the left. */
export const BadgedSummary = ({ icon, header, isWide, children }: Props) => (
  <Rows>
    <Badge aria-hidden>{icon}</Badge>
    <div style={{ gridColumn: isWide ? "2 / 4" : 2 }}>
      <Body3 color="tertiary" textTransform="uppercase" margin="0">
        {header}
      </Body3>
      {children}
    </div>
  </Rows>
);

const Rows = styled.div({
  display: "grid",
  gridTemplateColumns: "50px minmax(0, 1fr) 70px",
  alignItems: "start",
  padding: "0.75rem 0",
});

const Badge = styled.span({
  display: "grid",
  placeItems: "center",
  width: "40px",
  height: "40px",
  borderRadius: "50%",
  background: brandTheme.headerBackground,
  color: brandTheme.white,
  "& > svg": { width: "60%", height: "60%" },
});
