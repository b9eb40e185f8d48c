import styled from "@emotion/styled";
import { anchorImageSrc } from "#core/contentUrls";
import type { JournalEntry } from "#state/shapes/ship";
import { DiamondLine } from "#ui/icons/DiamondLine";
import { Divider } from "#ui/layout/boxes";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { Body1, H2 } from "#ui/text/Typography";
import { BoxedPanel } from "./BoxedPanel";
import { PositionLines } from "./PositionLines";

/** A page of a voyage's journal. */
export function FleetEntryPanel({ selectedEntry }: { selectedEntry: JournalEntry }) {
  const { name, data, files, lat, long } = selectedEntry;
  const pictures = Object.values(files ?? {});
  // The editors' tool leaves a sign for its line break.
  const content = (data.content ?? "").replace("↵", "") + (data.author ? `<br> ${data.author}` : "");
  return (
    <>
      {pictures.length > 0 && (
        <Pictures tabIndex={0}>
          {pictures.map(({ id, path }) => (
            <img key={id} src={anchorImageSrc({ src: path }) ?? undefined} alt="preview" />
          ))}
        </Pictures>
      )}
      <BoxedPanel>
        <H2 margin="0">{name}</H2>
        <DiamondLine />
        <PositionLines lat={lat} long={long} />
        <Divider width="75%" />
        <SanitizedHtml component={Body1} as="div" align="justify" html={content} />
      </BoxedPanel>
    </>
  );
}

const Pictures = styled.div({
  display: "flex",
  gap: "0.5rem",
  overflowX: "auto",
  marginBottom: "1.5rem",
  "& > img": { height: "150px", maxHeight: "30vh", "&:only-child": { margin: "0 auto" } },
});
