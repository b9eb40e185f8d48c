import styled from "@emotion/styled";
import { anchorImageSrc } from "#core/contentUrls";
import type { JournalEntry } from "#state/shapes/ship";
import { PositionLines } from "./PositionLines";
import { RecordPanel } from "./RecordPanel";

/** A page of a voyage's journal. */
export function FleetEntryPanel({ selectedEntry }: { selectedEntry: JournalEntry }) {
  const { name, data, files, lat, long } = selectedEntry;
  const pictures = Object.values(files ?? {});
  const html = (data.content ?? "") + (data.author ? `<br> ${data.author}` : "");
  return (
    <>
      {pictures.length > 0 && (
        <Pictures tabIndex={0}>
          {pictures.map(({ id, path }) => (
            <img key={id} src={anchorImageSrc({ src: path }) ?? undefined} alt="preview" />
          ))}
        </Pictures>
      )}
      <RecordPanel name={name} html={html} align="justify">
        <PositionLines lat={lat} long={long} />
      </RecordPanel>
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
