import { useDispatch, useSelector } from "react-redux";
import { deviceDetect } from "#core/deviceDetect";
import { resetDeviceType, setDeviceToMobile } from "#state/actions/screen";
import type { RootState } from "#state/RootState";
import { LabelValue } from "#ui/text/LabelValue";
import { H3, H5 } from "#ui/text/Typography";
import { describeBrowser } from "../describeBrowser";
import { RecordTree } from "../RecordTree";
import { selectIsMobileDevice } from "../selectors";
import { DebugToggleControl } from "../testHooks/DebugToggleControl";
import { DebugButton } from "../testHooks/panelParts";
import { storageUsage } from "./storageUsage";

/**
 * Shows the size of each `localStorage` entry. Updates whenever the Redux state changes, because the app saves that
 * state there.
 */
function StorageUsageView() {
  useSelector((state: RootState) => state);
  return <RecordTree value={storageUsage()} showSizes={false} />;
}

export function DeviceInfoPanel() {
  const dispatch = useDispatch();
  const isMobileView = useSelector(selectIsMobileDevice);
  const { isAndroid, isIOS, isMobile, osName, osVersion } = deviceDetect();
  const { browserName, browserVersion, deviceType, ...traits } = describeBrowser(navigator);
  const { isIOS13, isIPad13, isIPhone13, isMacOs, isTablet } = traits;
  const ecosystem = { isAndroid, isIOS, isIOS13, isIPad13, isIPhone13, isMacOs, isMobile, isTablet };
  return (
    <>
      <H3 margin="0">Device Info</H3>
      <H5 component="h4" margin="0">
        Local Storage
      </H5>
      <StorageUsageView />
      <H5 component="h4" margin="0">
        OS/Browser
      </H5>
      <div>
        <LabelValue label="OS Name/Version" value={`${osName} ${osVersion}`} />
        <LabelValue label="Device Type" value={deviceType} />
        <LabelValue label="Browser Name/Version" value={`${browserName} ${browserVersion}`} />
      </div>
      <H5 component="h4" margin="0">
        Device Ecosystem
      </H5>
      <div>
        {Object.entries(ecosystem).map(([name, value]) => (
          <LabelValue key={name} label={name} value={String(value)} />
        ))}
      </div>
      <H5 component="h4" margin="0">
        Current App View
      </H5>
      <DebugToggleControl
        control={{ "aria-label": "Current App View", checked: isMobileView }}
        controlLabel={{ label: isMobileView ? "MOBILE" : "NOT MOBILE" }}
        onChange={(isOn) => dispatch(setDeviceToMobile(isOn))}
      />
      <DebugButton onClick={() => dispatch(resetDeviceType())}>Restore Default Device Type</DebugButton>
    </>
  );
}
