import type { ReactNode } from "react";
import { anchorImageSrc } from "#core/contentUrls";
import type { ContentRecord } from "#state/types/content";
import { DiamondLine } from "#ui/icons/DiamondLine";
import { Divider } from "#ui/layout/boxes";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { Body1, H2 } from "#ui/text/Typography";
import { BoxedPanel } from "./BoxedPanel";
import { PanelPicture } from "./PanelPicture";

interface Props {
  name?: string;
  /** Pictures of the record. The first one is shown at the top. */
  files?: ContentRecord["files"];
  html?: string;
  align?: "justify";
  /** Content between the name and the text. */
  children: ReactNode;
}

/** Panel with a picture and text from the content service, e.g. about a port. */
export function ContentRecordPanel({ name, files = {}, html, align, children }: Props) {
  const [picture] = Object.values(files);
  return (
    <>
      {picture && <PanelPicture src={anchorImageSrc({ src: picture.path }) ?? undefined} alt="preview" />}
      <BoxedPanel>
        <H2 margin="0">{name}</H2>
        <DiamondLine />
        {children}
        <Divider width="75%" />
        {/* Remove the character that the content service adds at a line break. */}
        <SanitizedHtml component={Body1} as="div" align={align} html={html?.replace("↵", "")} />
      </BoxedPanel>
    </>
  );
}
