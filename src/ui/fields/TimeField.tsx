import type { ComponentProps } from "react";
import { TextField } from "./TextField";

/** Time field of a form. Opens the device's own time picker. */
export const TimeField = (props: ComponentProps<typeof TextField>) => <TextField {...props} labeled type="time" />;
