import type { ComponentProps } from "react";
import { TextField } from "./TextField";

/** Form field for a date. Opens the device's date picker. */
export const DateField = (props: ComponentProps<typeof TextField>) => <TextField {...props} labeled type="date" />;
