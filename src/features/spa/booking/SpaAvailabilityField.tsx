import { useEffect, useRef } from "react";
import type { FieldRenderProps } from "#forms/Field";
import { FieldErrorText } from "#ui/fields/FieldErrorText";
import { getScrollBehavior } from "#ui/styles/getScrollBehavior";
import { Body2 } from "#ui/text/Typography";
import type { BookableSlot } from "./daySlots";
import { SpaDayPicker, type SpaDayPickerProps } from "./SpaDayPicker";

type Props = FieldRenderProps & Omit<SpaDayPickerProps, "chosen" | "onToggle">;

/** Form field for the day and time of the treatment. A second tap on the selected time deselects it. */
export function SpaAvailabilityField({ input, meta: { touched, active, error }, ...days }: Props) {
  const errorRef = useRef<HTMLElement>(null);
  const hasError = touched && error !== undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: run only when the form focuses this field
  useEffect(() => {
    if (!active || !hasError) return;
    errorRef.current?.focus({ preventScroll: true });
    errorRef.current?.scrollIntoView({ block: "center", behavior: getScrollBehavior() });
    // The submit button doesn't take focus, so the field would stay active. Reset it, so that the next failed submission
    // scrolls to the message again.
    input.onBlur();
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
          ref={errorRef}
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
