import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import type { RootState } from "#state/RootState";
import type { LifeOnboardEntry, LifeOnboardSection, LifeOnboardTopic } from "#state/types/content";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { Accordion } from "#ui/lists/Accordion";
import { AccordionGroup } from "#ui/lists/AccordionGroup";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { Body1, H1 } from "#ui/text/Typography";
import { TopicList } from "../TopicList";
import { lifeOnboardActions } from "./reducers";

const LOADING_ACTION_TYPES = [lifeOnboardActions.refreshLifeOnboard.type];

/** Page with the ship's guide to life on board. */
export function LifeOnboardPage() {
  const { formatMessage } = useIntl();
  const entries = useSelector((state: RootState) => state.app.lifeOnboard);
  const isLoading = useIsWaitingFor(LOADING_ACTION_TYPES);
  const title = formatMessage(appMessages.lifeOnboardTitle);
  usePageTitle(title);
  return (
    <PageContainer>
      <LoadingOverlay display={isLoading} />
      <PageColumn>
        <H1 margin="0">{title}</H1>
        <div>
          <AccordionGroup dark elevation={2} headingLevel={2}>
            {entries.map((entry) => (
              <Accordion
                key={entry.id}
                id={entry.id}
                summary={<Body1 component="span">{entry.title}</Body1>}
                details={<EntrySections {...entry} />}
              />
            ))}
          </AccordionGroup>
        </div>
      </PageColumn>
    </PageContainer>
  );
}

/** Shows the topics without a section title first, and then the sections. */
function EntrySections({ sections = [] }: LifeOnboardEntry) {
  const ungroupedTopics = sections.flatMap(({ title, topics = [] }) => (title ? [] : topics));
  const titledSections = sections.filter(
    (section): section is LifeOnboardSection & { topics: LifeOnboardTopic[] } => !!section.title && !!section.topics,
  );
  return (
    <>
      {ungroupedTopics.length > 0 && <Topics topics={ungroupedTopics} />}
      <AccordionGroup dense divider headingLevel={3}>
        {titledSections.map(({ id, title, topics }) => (
          <Accordion
            key={id}
            id={id}
            summary={<Body1 component="span">{title}</Body1>}
            details={<Topics topics={topics} />}
          />
        ))}
      </AccordionGroup>
    </>
  );
}

const Topics = ({ topics }: { topics: readonly LifeOnboardTopic[] }) => (
  <TopicList component="p" topics={topics.map(({ description, ...topic }) => ({ ...topic, html: description }))} />
);
