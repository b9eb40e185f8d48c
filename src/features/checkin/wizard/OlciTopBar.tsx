import styled from "@emotion/styled";
import { useState } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { Button } from "#ui/buttons/Button";
import { BackArrowIcon } from "#ui/icons/BackArrowIcon";
import { CloseIcon } from "#ui/icons/CloseIcon";
import { safeAreaInsets } from "#ui/styles/safeAreaInsets";
import { OlciLeaveDialog } from "./OlciLeaveDialog";

interface Props {
  onBack?: () => void;
  /** Called when the guest has confirmed that they want to leave the wizard. */
  onClose: () => void;
}

/** Bar with the wizard's back and close buttons. */
export function OlciTopBar({ onBack, onClose }: Props) {
  const { formatMessage } = useIntl();
  const [isLeaving, setIsLeaving] = useState(false);
  const leaveWizard = () => {
    setIsLeaving(false);
    onClose();
  };
  return (
    <Bar>
      {onBack ? (
        <SquareButton kind="icon" type="button" aria-label={formatMessage(appMessages.back)} onClick={onBack}>
          <BackArrowIcon />
        </SquareButton>
      ) : (
        <span />
      )}
      <SquareButton
        kind="icon"
        type="button"
        aria-label={formatMessage(appMessages.close)}
        onClick={() => setIsLeaving(true)}
      >
        <CloseIcon />
      </SquareButton>
      <OlciLeaveDialog open={isLeaving} onConfirm={leaveWizard} onDismiss={() => setIsLeaving(false)} />
    </Bar>
  );
}

const { top, right, left } = safeAreaInsets;

const Bar = styled.div({
  display: "flex",
  flex: "none",
  alignItems: "center",
  justifyContent: "space-between",
  minHeight: "44px",
  padding: `${top} calc(0.5rem + ${right}) 0 calc(0.5rem + ${left})`,
  background: brandTheme.primary,
  color: brandTheme.white,
  [`@media ${brandTheme.devices.tablet}`]: { minHeight: "60px" },
});

const SquareButton = styled(Button)({ display: "grid", placeContent: "center", width: "44px", height: "44px" });
