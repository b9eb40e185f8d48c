import { useState } from "react";
import { getDeviceTextSize } from "../text/getDeviceTextSize";

/** Returns the text size from the iPhone's accessibility settings in pixels, or `undefined` on other devices. */
export const useTextSize = () => useState(getDeviceTextSize)[0];
