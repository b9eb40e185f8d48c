import type { ComponentProps } from "react";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { Field } from "#forms/Field";
import type { TextInputProps } from "./BaseTextField";
import { FieldHelperText } from "./FieldHelperText";
import { MaskablePasswordInput } from "./MaskablePasswordInput";
import { PasswordRequirements } from "./PasswordRequirements";

interface PasswordFieldProps
  extends Omit<TextInputProps, "onChange" | "helperText" | "companion">,
    Pick<ComponentProps<typeof Field>, "normalize" | "onChange"> {
  showHidePassword?: boolean;
}

/** Password field for the surrounding form. */
export function PasswordField({ name = "password", ...rest }: PasswordFieldProps) {
  return (
    <Field
      label={<FormattedMessage {...appMessages.password} />}
      {...rest}
      name={name}
      component={MaskablePasswordInput}
      maxLength={15}
      helperText={rest.showRequirements ? PasswordRequirements : FieldHelperText}
    />
  );
}
