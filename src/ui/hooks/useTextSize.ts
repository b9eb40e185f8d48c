import { useState } from "react";
import { deviceTextSize } from "../media/deviceTextSize";

/** The text size in pixels that the guest has chosen in the phone's accessibility settings, if the phone tells. */
export const useTextSize = () => useState(deviceTextSize)[0];
