import styled from "@emotion/styled";
import { type ReactNode, useId } from "react";
import type { FieldRenderProps } from "#forms/Field";
import { Text, type TextProps } from "../text/Text";
import { Body2 } from "../text/Typography";
import { Checkbox } from "./Checkbox";
import { CheckboxRow } from "./CheckboxRow";
import { FieldErrorText } from "./FieldErrorText";
import { HelperTextLine } from "./HelperTextLine";
import { OptionLabel } from "./OptionLabel";
import { PromotionalCreditIcon } from "./PromotionalCreditIcon";
import { Switch } from "./Switch";

interface CheckboxFieldProps extends FieldRenderProps {
  id?: string;
  label?: ReactNode;
  isSwitch?: boolean;
  /** Whether to show a gift icon after the label, because the guest has a promotional credit. */
  isSpecial?: boolean;
  required?: boolean;
  disabled?: boolean;
  noMargin?: boolean;
  alignItems?: "center" | "start";
  textVariant?: TextProps["variant"];
  textColor?: TextProps["color"];
}

/** Form field for a yes-or-no choice. Renders a checkbox or a switch. */
export function CheckboxField({
  input: { value, ...input },
  meta,
  id,
  label,
  isSwitch = false,
  isSpecial = false,
  required,
  disabled,
  noMargin,
  alignItems,
  textVariant = "body2",
  textColor = "primary",
}: CheckboxFieldProps) {
  const Control = isSwitch ? Switch : Checkbox;
  const generatedId = useId();
  const controlId = id ?? generatedId;
  const messageId = `${controlId}-helper-text`;
  const hasError = meta.touched && !!meta.error;
  return (
    <>
      <CheckboxRow noMargin={noMargin}>
        <OptionLabel
          alignItems={alignItems}
          // Don't move focus on mouse down. When the previous field loses focus, its error may appear and push the
          // checkbox away from the pointer before the click.
          onMouseDown={(event) => event.preventDefault()}
          control={
            <Control
              {...input}
              id={controlId}
              checked={!!value}
              disabled={disabled}
              required={required}
              aria-invalid={hasError || undefined}
              aria-describedby={messageId}
              onClick={(event) => event.currentTarget.focus()}
            />
          }
        >
          <Text component="span" variant={textVariant} color={disabled ? "disabled" : textColor}>
            {label}
            {isSpecial && <PromotionalCreditIcon />}
          </Text>
        </OptionLabel>
      </CheckboxRow>
      <div aria-live="polite">
        {hasError && (
          <Message id={messageId} error>
            <Body2 component="span" color="error">
              <FieldErrorText error={meta.error} />
            </Body2>
          </Message>
        )}
      </div>
    </>
  );
}

/** Error message, aligned with the label's text. */
const Message = styled(HelperTextLine)({ margin: "-10px 0 10px 36px" });
