import { useEffect, useRef } from "react";
import type { FieldRenderProps } from "#forms/Field";
import { FieldErrorText } from "#ui/forms/FieldErrorText";
import { smoothly } from "#ui/media/smoothly";
import { Body2 } from "#ui/text/Typography";
import type { BookableSlot } from "../model/daySlots";
import { SpaDayPicker, type SpaDayPickerProps } from "./SpaDayPicker";

type Props = FieldRenderProps & Omit<SpaDayPickerProps, "chosen" | "onToggle">;

/** The day and the time of the treatment. A time that is pressed again is no longer chosen. */
export function SpaAvailabilityField({ input, meta: { touched, active, error }, ...days }: Props) {
  const line = useRef<HTMLElement>(null);
  const hasError = touched && error !== undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: when the form leads here
  useEffect(() => {
    if (!active || !hasError) return;
    line.current?.focus({ preventScroll: true });
    line.current?.scrollIntoView({ block: "center", behavior: smoothly() });
  }, [active]);
  return (
    <section>
      {hasError && (
        <Body2
          component="div"
          id={`${input.name}-error`}
          align="center"
          color="error"
          margin="0 0 1rem"
          tabIndex={-1}
          ref={line}
          onBlur={input.onBlur}
        >
          <FieldErrorText error={error} />
        </Body2>
      )}
      <SpaDayPicker
        {...days}
        chosen={input.value}
        onToggle={(slotId: BookableSlot["resHoldId"]) => input.onChange(slotId === input.value ? null : slotId)}
      />
    </section>
  );
}
