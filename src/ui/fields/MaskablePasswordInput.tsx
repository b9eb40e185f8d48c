import { type ComponentType, useState } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import type { FieldMeta, FieldRenderProps } from "#forms/Field";
import { Button } from "../buttons/Button";
import { CTALink } from "../text/Typography";
import type { TextInputProps } from "./BaseTextField";
import { FieldHelperText } from "./FieldHelperText";
import { LabeledTextField } from "./LabeledTextField";

interface MaskablePasswordInputProps extends Omit<TextInputProps, "form" | "error" | "helperText">, FieldRenderProps {
  /** Whether to show a button that reveals the typed password. */
  showHidePassword?: boolean;
  /** Component that renders the error from the field's `meta`. */
  helperText?: ComponentType<FieldMeta>;
}

/** Form field for a password or another secret. */
export function MaskablePasswordInput({
  input,
  meta,
  helperText: HelperText = FieldHelperText,
  showHidePassword,
  ...rest
}: MaskablePasswordInputProps) {
  const { formatMessage } = useIntl();
  const [isMasked, setIsMasked] = useState(true);
  const toggleButton = (
    <Button
      kind="text"
      type="button"
      aria-label={formatMessage(isMasked ? appMessages.showPassword : appMessages.hidePassword)}
      onClick={() => setIsMasked(!isMasked)}
    >
      <CTALink component="span" margin="0 5px">
        {formatMessage(isMasked ? appMessages.show : appMessages.hide)}
      </CTALink>
    </Button>
  );
  return (
    <LabeledTextField
      {...input}
      value={input.value as string}
      // While the password is visible, phones would otherwise capitalize its first letter and correct its words.
      autoCapitalize="none"
      autoCorrect="off"
      {...rest}
      type={isMasked ? "password" : "text"}
      companion={showHidePassword && toggleButton}
      error={meta.touched && meta.invalid}
      helperText={<HelperText {...meta} />}
    />
  );
}
