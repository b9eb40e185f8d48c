import styled from "@emotion/styled";
import { ownProps } from "#ui/layout/ownProps";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { Body1 } from "#ui/text/Typography";
import { boldClassesOf } from "../model/boldClasses";

/** The tour's own text, a page of a word processor at times: of its looks only what is bold stays. */
export function ExcursionDescription({ description }: { description?: string }) {
  const text = description || "See Shore Excursions Desk for details.";
  return (
    <Frame boldClasses={boldClassesOf(text)}>
      <SanitizedHtml component={Body1} as="div" html={text} />
    </Frame>
  );
}

const Frame = styled(
  "div",
  ownProps("boldClasses"),
)<{ boldClasses: string[] }>(({ boldClasses }) => ({
  marginTop: "1rem",
  textAlign: "justify",
  hyphens: "auto",
  "& p": { margin: "0 0 0.5rem" },
  [`& :is(${["b", "strong", ...boldClasses.map((name) => `.${name}`)].join(", ")})`]: { fontWeight: "bold" },
}));
