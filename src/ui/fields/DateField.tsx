import type { ComponentProps } from "react";
import { TextField } from "./TextField";

/** Date field of a form. Opens the device's own date picker. */
export const DateField = (props: ComponentProps<typeof TextField>) => <TextField {...props} labeled type="date" />;
