import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { brandSiteUrl } from "#core/contentUrls";
import type { PortEntry } from "#state/types/ship";
import { SanitizedHtml } from "../text/SanitizedHtml";
import { Body1, Body2, H1 } from "../text/Typography";
import { type DayKind, getDayFallbackImage } from "./dayPictures";
import { PictureSheet } from "./PictureSheet";

interface Props {
  portInfo: PortEntry;
  dayInfo?: DayKind;
}

/** Content of the dialog with information about a port. */
export function PortInfoContent({ portInfo: { data }, dayInfo }: Props) {
  const { imageUrl, name, notes, shortDescription, longDescription } = data;
  return (
    <PictureSheet image={imageUrl && brandSiteUrl(imageUrl)} fallbackImage={getDayFallbackImage(dayInfo)}>
      <H1 margin="0">{name}</H1>
      {notes && <Notes>{notes}</Notes>}
      {shortDescription && <SanitizedHtml component={Body1} as="div" html={shortDescription} />}
      {longDescription && <Description component={Body1} as="div" html={longDescription} />}
    </PictureSheet>
  );
}

const Notes = styled(Body2)({ textTransform: "uppercase" });

const Description = styled(SanitizedHtml)({
  color: brandTheme.portInfoDescription,
  textAlign: "left",
  "& > :first-child": { marginTop: 0 },
  "& > :last-child": { marginBottom: 0 },
});
