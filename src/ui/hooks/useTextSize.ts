import { useState } from "react";
import { getDeviceTextSize } from "../text/getDeviceTextSize";

/** Returns the text size from the phone's accessibility settings in pixels, or `undefined` if the phone has none. */
export const useTextSize = () => useState(getDeviceTextSize)[0];
