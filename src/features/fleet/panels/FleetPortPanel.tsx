import type { PortOfCall } from "#state/types/ship";
import { ContentRecordPanel } from "./ContentRecordPanel";
import { CoordinatesText } from "./CoordinatesText";

export const FleetPortPanel = ({ selectedPort: { name, data, files, lat, long } }: { selectedPort: PortOfCall }) => (
  <ContentRecordPanel name={name} files={files} html={data.content} align="justify">
    <CoordinatesText lat={lat} long={long} />
  </ContentRecordPanel>
);
