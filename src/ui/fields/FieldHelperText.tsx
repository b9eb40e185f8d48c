import type { Ref } from "react";
import { Body2 } from "../text/Typography";
import { FieldErrorText } from "./FieldErrorText";

interface FieldHelperTextProps {
  error?: unknown;
  touched?: boolean;
  errorRef?: Ref<HTMLElement>;
}

/** Error message below a field. Only shown after the guest has visited the field. */
export function FieldHelperText({ error, touched, errorRef }: FieldHelperTextProps) {
  return (
    <div aria-live="polite">
      {touched && !!error && (
        <Body2 component="span" color="error" margin="0" data-testid="helperText" ref={errorRef}>
          <FieldErrorText error={error} />
        </Body2>
      )}
    </div>
  );
}
