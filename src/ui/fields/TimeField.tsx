import type { ComponentProps } from "react";
import { TextField } from "./TextField";

/** Form field for a time. Opens the device's time picker. */
export const TimeField = (props: ComponentProps<typeof TextField>) => <TextField {...props} labeled type="time" />;
