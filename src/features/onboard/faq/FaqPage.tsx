import { useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { deviceDetect } from "#core/deviceDetect";
import type { FaqCategory, FaqSection } from "#state/types/content";
import { useIsOffline } from "#ui/hooks/useIsOffline";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { Accordion } from "#ui/lists/Accordion";
import { AccordionGroup } from "#ui/lists/AccordionGroup";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { Body1, H1 } from "#ui/text/Typography";
import { selectFaq } from "../selectors";
import { TopicList } from "../TopicList";
import { faqActions } from "./reducers";

const LOADING_ACTION_TYPES = [faqActions.fetchFaq.type];

/** Page with frequently asked questions. */
export function FaqPage() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const sections = useSelector(selectFaq);
  // The app also reloads the questions while the guest is reading, so only show the loading state if there are no
  // questions yet.
  const isLoading = useIsWaitingFor(LOADING_ACTION_TYPES) && !sections.length;
  const isContentDelayed = useIsContentDelayedOnIos();
  const title = formatMessage(appMessages.faqTitle);
  usePageTitle(title);

  const isOffline = useIsOffline();
  // biome-ignore lint/correctness/useExhaustiveDependencies: run only when the page opens
  useEffect(() => {
    dispatch(faqActions.fetchFaq({ force: sections.length === 0 }));
  }, []);

  return (
    <PageContainer>
      <LoadingOverlay display={isLoading || isContentDelayed} />
      {!isLoading && !isContentDelayed && (
        <PageColumn>
          <H1 margin="0">{title}</H1>
          {isOffline && !sections.length && <Body1>{formatMessage(appMessages.connectionRequired)}</Body1>}
          <div>
            <AccordionGroup dark elevation={2} headingLevel={2}>
              {sections.map((section) => (
                <Accordion
                  key={section.name}
                  id={buildFaqId(section.name)}
                  summary={<Body1 component="span">{section.name}</Body1>}
                  details={<Section {...section} />}
                />
              ))}
            </AccordionGroup>
          </div>
        </PageColumn>
      )}
    </PageContainer>
  );
}

/** Whether to delay the content. On iOS, the first tap on the page is ignored if the content appears right away. */
function useIsContentDelayedOnIos() {
  const [isContentDelayed, setIsContentDelayed] = useState(() => deviceDetect().isIOS);
  useEffect(() => {
    const timer = setTimeout(setIsContentDelayed, 200, false);
    return () => clearTimeout(timer);
  }, []);
  return isContentDelayed;
}

const buildFaqId = (...names: (string | undefined)[]) => ["faq", ...names].join("-").replace(/\W+/g, "-");

function Section({ name, categories, isNested }: FaqSection) {
  if (!isNested) return <Questions categories={categories} />;
  return (
    <AccordionGroup dense divider headingLevel={3}>
      {categories.map((category) => (
        <Accordion
          key={category.title}
          id={buildFaqId(name, category.title)}
          summary={<Body1 component="span">{category.title}</Body1>}
          details={<Questions categories={[category]} />}
        />
      ))}
    </AccordionGroup>
  );
}

const Questions = ({ categories }: { categories: readonly FaqCategory[] }) => (
  <TopicList
    component="h4"
    topics={categories
      .flatMap(({ items = [] }) => items)
      .map(({ question, answer }) => ({ id: question, title: question, html: answer }))}
  />
);
