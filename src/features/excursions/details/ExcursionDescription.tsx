import styled from "@emotion/styled";
import { preventPropForwarding } from "#ui/styles/preventPropForwarding";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { Body1 } from "#ui/text/Typography";
import { findBoldClasses } from "./findBoldClasses";

/** Description of a tour. The HTML may come from a word processor, so all styles except bold text are removed. */
export function ExcursionDescription({ description }: { description?: string }) {
  const text = description || "See Shore Excursions Desk for details.";
  return (
    <Frame boldClasses={findBoldClasses(text)}>
      <SanitizedHtml component={Body1} as="div" html={text} />
    </Frame>
  );
}

const Frame = styled(
  "div",
  preventPropForwarding("boldClasses"),
)<{ boldClasses: string[] }>(({ boldClasses }) => ({
  marginTop: "1rem",
  textAlign: "justify",
  hyphens: "auto",
  "& p": { margin: "0 0 0.5rem" },
  [`& :is(${["b", "strong", ...boldClasses.map((name) => `.${name}`)].join(", ")})`]: { fontWeight: "bold" },
}));
