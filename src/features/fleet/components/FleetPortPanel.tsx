import type { PortOfCall } from "#state/shapes/ship";
import { PositionLines } from "./PositionLines";
import { RecordPanel } from "./RecordPanel";

export const FleetPortPanel = ({ selectedPort: { name, data, files, lat, long } }: { selectedPort: PortOfCall }) => (
  <RecordPanel name={name} files={files} html={data.content} align="justify">
    <PositionLines lat={lat} long={long} />
  </RecordPanel>
);
