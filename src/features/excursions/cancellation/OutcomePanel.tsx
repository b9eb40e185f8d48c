import styled from "@emotion/styled";
import type { ReactElement, ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { TertiaryIcon } from "#ui/icons/IconWrapper";
import { CenteredColumn } from "#ui/layout/columns";

interface Props {
  icon: ReactElement;
  children: ReactNode;
}

/** Panel with an icon and the outcome of a purchase, refund or cancellation. */
export const OutcomePanel = ({ icon, children }: Props) => (
  <Panel>
    <CenteredColumn>
      <Icon IconComponent={icon} width="100%" height="100%" />
      {children}
    </CenteredColumn>
  </Panel>
);

const Panel = styled.div({ padding: "1.5rem", background: brandTheme.white, textAlign: "center" });

const Icon = styled(TertiaryIcon)({
  "&&": { width: "74px", height: "74px", [`@media ${brandTheme.devices.tablet}`]: { width: "100px", height: "100px" } },
});
