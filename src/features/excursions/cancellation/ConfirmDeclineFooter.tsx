import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { Button } from "#ui/buttons/Button";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { ResponsiveGrid } from "#ui/layout/grids";
import { footerLogoOverlap } from "#ui/styles/footerLogoOverlap";

interface Props {
  confirmLabel: ReactNode;
  declineLabel: ReactNode;
  /** Name of the form that the confirm button submits. The form can be anywhere on the page. */
  formName: string;
  onConfirm?: () => void;
  onDecline: () => void;
}

export const ConfirmDeclineFooter = ({ confirmLabel, declineLabel, formName, onConfirm, onDecline }: Props) => (
  <Panel>
    <ResponsiveGrid>
      <SubmitButton form={formName} onClick={onConfirm}>
        {confirmLabel}
      </SubmitButton>
      <Button kind="SECONDARY_CTA" type="button" onClick={onDecline}>
        {declineLabel}
      </Button>
    </ResponsiveGrid>
  </Panel>
);

const Panel = styled.div({
  padding: `1rem 1.5rem calc(1rem + ${footerLogoOverlap})`,
  background: brandTheme.white,
});
