import styled from "@emotion/styled";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { Body1, H3 } from "#ui/text/Typography";

interface Props {
  topics: readonly { id: string; title?: string; html?: string }[];
  /** What each title is in the page's outline. */
  component: "h4" | "p";
}

/** What an opened panel of the editors' guides has to say. */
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
