import { useEffect, useState } from "react";
import { appVersion } from "#core/settings";
import { appPlugin } from "#native/appPlugin";

const UNKNOWN = "local (-)";

async function readAppVersion() {
  if (!appPlugin.isAvailable()) return appVersion() || UNKNOWN;
  const info = await appPlugin.getInfo();
  return info ? `${info.version} (${info.build})` : UNKNOWN;
}

/** Returns the version and build number of the installed app, e.g. "3.1.0 (42)", or the version of the web app. */
export function useAppVersion(initialVersion = UNKNOWN) {
  const [version, setVersion] = useState(initialVersion);
  useEffect(() => {
    void readAppVersion().then(setVersion);
  }, []);
  return version;
}
