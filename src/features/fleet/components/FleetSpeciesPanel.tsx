import { anchorImageSrc } from "#core/contentUrls";
import type { SpeciesRecord } from "#state/shapes/ship";
import { DiamondLine } from "#ui/icons/DiamondLine";
import { Divider } from "#ui/layout/boxes";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { Body1, H2 } from "#ui/text/Typography";
import { BoxedPanel } from "./BoxedPanel";
import { PanelPicture } from "./PanelPicture";

export function FleetSpeciesPanel({ selectedSpecies }: { selectedSpecies: SpeciesRecord }) {
  const { name, data, files } = selectedSpecies;
  const [picture] = Object.values(files ?? {});
  return (
    <>
      {picture && <PanelPicture src={anchorImageSrc({ src: picture.path }) ?? undefined} alt="preview" />}
      <BoxedPanel>
        <H2 margin="0">{name}</H2>
        <DiamondLine />
        <div>
          <Body1 italic>{data.scientific}</Body1>
          <Body1>{data.status}</Body1>
        </div>
        <Divider width="75%" />
        <SanitizedHtml component={Body1} as="div" html={data.description} />
      </BoxedPanel>
    </>
  );
}
