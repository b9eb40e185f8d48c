import styled from "@emotion/styled";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { Body1, H3 } from "#ui/text/Typography";

interface Props {
  topics: readonly { id: string; title?: string; html?: string }[];
  /** HTML element for the titles, which depends on the page's heading structure. */
  component: "h4" | "p";
}

/** Topics in an expanded panel of a guide, written by the operator's editors. */
export const TopicList = ({ topics, component }: Props) => (
  <List>
    {topics.map(({ id, title, html }) => (
      <div key={id}>
        <H3 component={component} margin="0 0 0.25rem">
          {title}
        </H3>
        <SanitizedHtml component={Body1} as="div" html={html} />
      </div>
    ))}
  </List>
);

const List = styled.div({ display: "grid", gap: "1.5rem", padding: "1rem" });
