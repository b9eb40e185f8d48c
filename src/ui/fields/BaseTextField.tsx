import type { CSSObject } from "@emotion/react";
import styled from "@emotion/styled";
import { type ComponentPropsWithoutRef, type ReactNode, type Ref, useId } from "react";
import { Text, type TextProps } from "../text/Text";

interface FieldLayoutProps {
  error?: boolean;
  disabled?: boolean;
  /** Whether the field has a margin above and below. Defaults to true. */
  displayMargin?: boolean;
  /** Whether to leave space below the field for a "forgot password" link. */
  showForgot?: boolean;
  /**
   * Whether the helper text is the list of password requirements. With `showForgot`, this list gets its own space.
   * Other helper text shares the space of the link.
   */
  showRequirements?: boolean;
}

export interface TextInputProps
  extends FieldLayoutProps,
    Omit<ComponentPropsWithoutRef<"input">, keyof FieldLayoutProps> {
  /** Ref to the helper text's element, used to focus an error or to scroll to it. */
  errorRef?: Ref<HTMLDivElement>;
  helperText?: ReactNode;
  /** Ref to the input. `FormTextField` and `FilledTextField` use it for the box around the input instead. */
  inputRef?: Ref<HTMLElement>;
  label?: ReactNode;
  /** Rendered at the right edge of the field, e.g. a button. */
  companion?: ReactNode;
  /** Whether to render a textarea with `rows` lines. */
  multiline?: boolean;
  rows?: number;
}

/** Text style of a field's label. */
export type LabelTextProps = Pick<TextProps, "variant" | "color" | "textTransform" | "style">;

interface BaseTextFieldProps extends Omit<TextInputProps, "inputRef"> {
  /** Styles for the elements with the classes "label", "field", "input" and "message". */
  look: CSSObject;
  labelText: LabelTextProps;
  /** Whether the label is above the input instead of inside its box. */
  isLabelAbove?: boolean;
  /** `tabIndex` of the helper text while it shows an error. 0 makes the error reachable with the Tab key. */
  messageTabIndex: number;
  /** Ref to the box around the input. */
  fieldRef?: Ref<HTMLElement>;
  /** Ref to the input itself. */
  inputRef?: Ref<HTMLElement>;
}

const getLayoutStyles = ({ error, displayMargin = true, showForgot, showRequirements }: FieldLayoutProps) => ({
  position: "relative" as const,
  margin: displayMargin ? `var(--gap) 0 ${showForgot ? 0 : "var(--gap)"}` : 0,
  paddingBottom: showForgot ? "2rem" : 0,
  ".field": { position: "relative" as const },
  ".input": {
    display: "block",
    boxSizing: "border-box" as const,
    width: "100%",
    margin: 0,
    font: "inherit",
    appearance: "none" as const,
    outline: "none",
    resize: "vertical" as const,
  },
  ".companion": { position: "absolute" as const, top: 0, right: 0, bottom: 0, display: "flex", alignItems: "center" },
  ".message": {
    marginTop: error ? "4px" : 0,
    "&:focus:not(:focus-visible)": { outline: "none" },
    ...(showForgot && !showRequirements && { position: "absolute" as const, right: 0, left: 0 }),
  },
});

/** Base component for all text fields: a label, an input and helper text below it. */
export function BaseTextField({
  look,
  labelText,
  isLabelAbove = false,
  messageTabIndex,
  fieldRef,
  inputRef,
  label,
  helperText,
  errorRef,
  displayMargin,
  showForgot,
  companion,
  showRequirements,
  error,
  multiline,
  rows,
  // The styles detect an empty field by `:placeholder-shown`, which needs a placeholder.
  placeholder = " ",
  id,
  className,
  style,
  ...input
}: BaseTextFieldProps) {
  const generatedId = useId();
  const inputId = id ?? generatedId;
  const messageId = `${inputId}-helper-text`;
  const layoutProps = { error, displayMargin, showForgot, showRequirements };
  const Input = (multiline ? "textarea" : "input") as "input";
  const labelElement = label && (
    <Text {...labelText} component="label" htmlFor={inputId} className="label">
      {label}
    </Text>
  );
  return (
    <Box look={[getLayoutStyles(layoutProps), look]} className={className} style={style}>
      {isLabelAbove && labelElement}
      <div className="field" ref={fieldRef as Ref<HTMLDivElement>}>
        <Input
          placeholder={placeholder}
          aria-invalid={error || undefined}
          aria-describedby={helperText ? messageId : undefined}
          // With spell checking on, iPhones insert a curly apostrophe in names such as "O’Brien", which the servers
          // don't recognize.
          spellCheck={!!multiline}
          {...input}
          {...(multiline && { rows })}
          id={inputId}
          className="input"
          style={companion ? { paddingRight: "5rem" } : undefined}
          ref={inputRef as Ref<HTMLInputElement>}
        />
        {!isLabelAbove && labelElement}
        {companion && <div className="companion">{companion}</div>}
      </div>
      {helperText && (
        <div className="message" id={messageId} ref={errorRef} tabIndex={error ? messageTabIndex : -1}>
          {helperText}
        </div>
      )}
    </Box>
  );
}

const Box = styled.div<{ look: CSSObject[] }>(({ look }) => look);
