import type { VoyageBulletin } from "#state/types/ship";
import { Divider } from "#ui/layout/boxes";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { Body1, H2 } from "#ui/text/Typography";
import { BoxedPanel } from "./BoxedPanel";

export const FleetBulletinPanel = ({ selectedBulletin }: { selectedBulletin: VoyageBulletin }) => (
  <BoxedPanel width="93vw">
    <H2 margin="0">{selectedBulletin.name}</H2>
    <Divider />
    <SanitizedHtml component={Body1} as="div" html={selectedBulletin.data.content} />
  </BoxedPanel>
);
