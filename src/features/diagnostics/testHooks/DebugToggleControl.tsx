/*
 * Joins a toggle input to its label and reports a plain boolean instead of the event.
 */
import type { ComponentPropsWithRef, ComponentType, ReactNode } from "react";
import { OptionLabel } from "#ui/fields/OptionLabel";
import { Switch } from "#ui/fields/Switch";

interface Props {
  /** Defaults to `Switch`. */
  component?: ComponentType<ComponentPropsWithRef<"input">>;
  control: ComponentPropsWithRef<"input">;
  controlLabel: { label: ReactNode };
  /**
   * Replaces an onChange given in control, because it is set after the spread.
   */
  onChange: (isOn: boolean) => void;
}

/** Switch or checkbox with a label. */
export const DebugToggleControl = ({ component: Control = Switch, control, controlLabel, onChange }: Props) => (
  <OptionLabel control={<Control {...control} onChange={({ target }) => onChange(target.checked)} />}>
    {controlLabel.label}
  </OptionLabel>
);
