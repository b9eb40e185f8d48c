import styled from "@emotion/styled";
import { anchorImageSrc } from "#core/contentUrls";
import type { JournalEntry } from "#state/types/ship";
import { ContentRecordPanel } from "./ContentRecordPanel";
import { CoordinatesText } from "./CoordinatesText";

/** Panel with an entry from the journal of a voyage. */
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
      <ContentRecordPanel name={name} html={html} align="justify">
        <CoordinatesText lat={lat} long={long} />
      </ContentRecordPanel>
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
