import { createContext } from "react";
import type { AnalyticsContext } from "./selectAnalyticsContext";

export const AdobeAnalyticsContext = createContext<AnalyticsContext | null>(null);
