import { envDev, envProd, envQa, envStage, envUnknown } from "./constants";
import { settings } from "./settings";

const ENVIRONMENT_NAMES: Record<string, string> = { "1": envDev, "2": envQa, "5": envStage, "7": envProd };

/** Returns the environment in which the app is running, e.g. "PROD". */
export const environmentName = () => ENVIRONMENT_NAMES[settings.ENVIRONMENT_PRIORITY] ?? envUnknown;
