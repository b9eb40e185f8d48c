import type { CSSObject } from "@emotion/react";
import styled from "@emotion/styled";
import { type ChangeEvent, type ComponentPropsWithoutRef, type ReactNode, useId, useRef } from "react";
import { Text } from "../text/Text";
import type { LabelTextProps } from "./BaseTextField";

interface NativeSelectOption {
  value: string;
  title: string;
  disabled?: boolean;
}

export interface SelectProps extends Omit<ComponentPropsWithoutRef<"select">, "value"> {
  /** Options to choose from. Alternatively, pass option elements as `children`. */
  options?: readonly NativeSelectOption[];
  label?: string;
  /** Whether the label is visible. If not, only screen readers announce it. Defaults to true. */
  showLabel?: boolean;
  value?: string | number;
  error?: boolean;
  /**
   * Whether the select has a margin. Defaults to true. Pass false if the parent sets the spacing, as `FieldGrid` does.
   */
  displayMargin?: boolean;
}

interface BaseSelectProps extends SelectProps {
  /** Styles for the elements with the classes "label", "field" and "select". */
  look: CSSObject;
  labelText: LabelTextProps;
  /** Rendered before the label, e.g. `RequiredMark`. */
  labelMark?: ReactNode;
  /** Whether the label is above the box instead of inside it. */
  isLabelAbove?: boolean;
  /** Rendered below the select. */
  message?: ReactNode;
}

/** Base component for all selects: a label and a native select in a styled box. */
export function BaseSelect({
  look,
  labelText,
  labelMark,
  isLabelAbove = false,
  message,
  options,
  label,
  showLabel = true,
  displayMargin = true,
  error,
  onChange,
  children,
  id,
  className,
  style,
  ...select
}: BaseSelectProps) {
  const generatedId = useId();
  const selectId = id ?? generatedId;
  const messageId = `${selectId}-helper-text`;
  const isUsingKeyboardRef = useRef(false);
  // Blur the select when the guest picks an option so that the field counts as touched. Don't blur it for keyboard
  // users, who may still be moving through the options with the arrow keys.
  const handleChange = (event: ChangeEvent<HTMLSelectElement>) => {
    onChange?.(event);
    if (!isUsingKeyboardRef.current) event.target.blur();
  };
  const labelElement = showLabel && label && (
    <Text {...labelText} component="label" htmlFor={selectId} className="label">
      {labelMark}
      {label}
    </Text>
  );
  return (
    <Box look={look} hasMargin={displayMargin} className={className} style={style}>
      {isLabelAbove && labelElement}
      <div className="field">
        <select
          aria-label={showLabel ? undefined : label}
          aria-invalid={error || undefined}
          aria-describedby={message ? messageId : undefined}
          {...select}
          id={selectId}
          className="select"
          onPointerDown={() => (isUsingKeyboardRef.current = false)}
          onKeyDown={() => (isUsingKeyboardRef.current = true)}
          onChange={handleChange}
        >
          {/* If no option has the current value, add an empty one. Otherwise, the browser would show the first option
              as if the guest had chosen it. */}
          {select.value !== undefined && options?.every(({ value }) => value !== String(select.value)) && (
            <option value={select.value} hidden />
          )}
          {options?.map(({ value, title, disabled }, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two options can share a value, e.g. a day in two ports
            <option key={index} value={value} disabled={disabled}>
              {title}
            </option>
          )) ?? children}
        </select>
        {!isLabelAbove && labelElement}
      </div>
      {message && <div id={messageId}>{message}</div>}
    </Box>
  );
}

const Box = styled.div<{ look: CSSObject; hasMargin: boolean }>(
  {
    ".field": { position: "relative", color: "inherit" },
    ".select": {
      display: "block",
      boxSizing: "border-box",
      width: "100%",
      margin: 0,
      font: "inherit",
      appearance: "none",
      textOverflow: "ellipsis",
      cursor: "pointer",
    },
    // Arrow at the right edge
    ".field::after": {
      content: '""',
      position: "absolute",
      top: "calc(50% - 7px)",
      right: "13px",
      width: "8px",
      height: "8px",
      border: "solid",
      borderWidth: "0 2px 2px 0",
      transform: "rotate(45deg)",
      pointerEvents: "none",
    },
  },
  ({ look }) => look,
  ({ hasMargin }) => !hasMargin && { margin: 0 },
);
