import { Divider } from "#ui/layout/boxes";
import { DeviceInfoPanel } from "./DeviceInfoPanel";
import { HardwarePanel } from "./HardwarePanel";
import { NativeSettingsPanel } from "./NativeSettingsPanel";
import { ShipTimePanel } from "./ShipTimePanel";

export const DevicePanels = () => (
  <>
    <DeviceInfoPanel />
    <Divider />
    <ShipTimePanel />
    <Divider />
    <NativeSettingsPanel />
    <Divider />
    <HardwarePanel />
  </>
);
