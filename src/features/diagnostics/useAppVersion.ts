import { useEffect, useState } from "react";
import { appVersion } from "#core/settings";
import { appPlugin } from "#native/appPlugin";

const UNKNOWN = "local (-)";

async function readAppVersion() {
  if (!appPlugin.isAvailable()) return appVersion() || UNKNOWN;
  const info = await appPlugin.getInfo();
  return info ? `${info.version} (${info.build})` : UNKNOWN;
}

/** The app's version as the phone knows it, in a browser that of the build. */
export function useAppVersion(atFirst = UNKNOWN) {
  const [version, setVersion] = useState(atFirst);
  useEffect(() => {
    void readAppVersion().then(setVersion);
  }, []);
  return version;
}
