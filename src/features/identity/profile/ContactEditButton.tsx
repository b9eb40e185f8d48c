import styled from "@emotion/styled";
import { useEffect, useRef } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { Button } from "#ui/buttons/Button";
import { CloseIcon } from "#ui/icons/CloseIcon";
import { PencilIcon } from "#ui/icons/PencilIcon";

interface Props {
  isEditing: boolean;
  onClick: () => void;
}

/** Button that starts or cancels editing. It is in the upper right corner of its section. */
export function ContactEditButton({ isEditing, onClick }: Props) {
  const { formatMessage } = useIntl();
  const label = formatMessage(isEditing ? appMessages.cancelEditTextIcon : appMessages.editTextIcon);
  const buttonRef = useRef<HTMLButtonElement>(null);
  useEffect(() => {
    if (!isEditing) return;
    // When the form closes after a save, the focused element disappears. Move focus to this button.
    return () => {
      if (document.activeElement === document.body) buttonRef.current?.focus();
    };
  }, [isEditing]);
  const Icon = isEditing ? CloseIcon : PencilIcon;
  return (
    <CornerButton ref={buttonRef} kind="icon" type="button" aria-label={label} title={label} onClick={onClick}>
      <Icon width="25" height="25" />
    </CornerButton>
  );
}

const CornerButton = styled(Button)({
  "&&": { position: "absolute", top: 0, right: "16px", zIndex: 1, lineHeight: 0 },
});
