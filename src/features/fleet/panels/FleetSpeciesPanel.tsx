import type { SpeciesRecord } from "#state/types/ship";
import { Body1 } from "#ui/text/Typography";
import { ContentRecordPanel } from "./ContentRecordPanel";

export const FleetSpeciesPanel = ({ selectedSpecies: { name, data, files } }: { selectedSpecies: SpeciesRecord }) => (
  <ContentRecordPanel name={name} files={files} html={data.description}>
    <div>
      <Body1 italic>{data.scientific}</Body1>
      <Body1>{data.status}</Body1>
    </div>
  </ContentRecordPanel>
);
