import { useState } from "react";
import { getDeviceTextSize } from "../text/getDeviceTextSize";

/** The text size in pixels that the guest has chosen in the phone's accessibility settings, if the phone tells. */
export const useTextSize = () => useState(getDeviceTextSize)[0];
