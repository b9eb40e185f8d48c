import { anchorImageSrc } from "#core/contentUrls";
import type { PortOfCall } from "#state/shapes/ship";
import { DiamondLine } from "#ui/icons/DiamondLine";
import { Divider } from "#ui/layout/boxes";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { Body1, H2 } from "#ui/text/Typography";
import { BoxedPanel } from "./BoxedPanel";
import { PanelPicture } from "./PanelPicture";
import { PositionLines } from "./PositionLines";

export function FleetPortPanel({ selectedPort }: { selectedPort: PortOfCall }) {
  const { name, data, files, lat, long } = selectedPort;
  const [picture] = Object.values(files ?? {});
  return (
    <>
      {picture && <PanelPicture src={anchorImageSrc({ src: picture.path }) ?? undefined} alt="preview" />}
      <BoxedPanel>
        <H2 margin="0">{name}</H2>
        <DiamondLine />
        <PositionLines lat={lat} long={long} />
        <Divider width="75%" />
        <SanitizedHtml component={Body1} as="div" align="justify" html={data.content?.replace("↵", "")} />
      </BoxedPanel>
    </>
  );
}
