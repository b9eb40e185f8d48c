import type { SpeciesRecord } from "#state/shapes/ship";
import { Body1 } from "#ui/text/Typography";
import { RecordPanel } from "./RecordPanel";

export const FleetSpeciesPanel = ({ selectedSpecies: { name, data, files } }: { selectedSpecies: SpeciesRecord }) => (
  <RecordPanel name={name} files={files} html={data.description}>
    <div>
      <Body1 italic>{data.scientific}</Body1>
      <Body1>{data.status}</Body1>
    </div>
  </RecordPanel>
);
