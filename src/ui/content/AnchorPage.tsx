import { useEffect, useRef } from "react";
import { useSelector } from "react-redux";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { isNativePlatform } from "#native/bridge";
import { fetchAnchorPageAction } from "#state/actions/content";
import type { RootState } from "#state/RootState";
import { selectAnchorPage } from "#state/selectors/onboard";
import { useIsWaitingFor } from "../hooks/useIsWaitingFor";
import { usePageTitle } from "../hooks/usePageTitle";
import { Spacer } from "../layout/boxes";
import { PageContainer } from "../layout/PageContainer";
import { LoadingOverlay } from "../loading/LoadingOverlay";
import { Body2 } from "../text/Typography";
import type { ContentTemplateProps } from "./ContentTemplateProps";
import { GuideTemplate } from "./GuideTemplate";
import { MastTemplate } from "./MastTemplate";
import { PromoTemplate } from "./PromoTemplate";
import { useContentLinkHandler } from "./useContentLinkHandler";

interface Props {
  pageRoot: string;
  pageId: string;
  /** Page title for the browser tab and screen readers. Defaults to the page's headline. */
  title?: string;
}

/** Page from the content service. The parent component must fetch its content. */
export function AnchorPage({ pageRoot, pageId, title }: Props) {
  const { formatMessage } = useIntl();
  const openContentLink = useContentLinkHandler();
  const page = useSelector((state: RootState) => selectAnchorPage(state, pageRoot, pageId));
  const isLoading = useIsWaitingFor([fetchAnchorPageAction.type]);
  usePageTitle(title || page?.headline || pageId);
  useReportMissingPage(!page && !isLoading, pageRoot, pageId);

  // Show the stored page while an update loads, because loading can be slow on a weak connection.
  if (page) {
    // Links of type "action" open the phone's settings. Hide them in a browser, which can't do that.
    const hasUnsupportedLink = page.link?.type === "action" && !isNativePlatform();
    return <ContentTemplate page={hasUnsupportedLink ? { ...page, link: undefined } : page} onLink={openContentLink} />;
  }
  return (
    <PageContainer>
      <LoadingOverlay display={isLoading} />
      <Spacer top right bottom left>
        <Body2 align="center" color={isLoading ? undefined : "error"}>
          {formatMessage(isLoading ? appMessages.loadingContent : appMessages.unableToLoadContent)}
        </Body2>
      </Spacer>
    </PageContainer>
  );
}

function ContentTemplate(props: ContentTemplateProps) {
  switch (props.page.template) {
    case "Story":
      return <PromoTemplate {...props} align="left" />;
    case "HalfMast":
      return <MastTemplate {...props} template="HalfMast" />;
    case "ThirdMast":
      return <MastTemplate {...props} template="ThirdMast" />;
    case "Guide":
      return <GuideTemplate {...props} />;
    default:
      return <PromoTemplate {...props} />;
  }
}

/** Reports a missing page to analytics, once per page. */
function useReportMissingPage(isMissing: boolean, pageRoot: string, pageId: string) {
  const { trackPageLoadError } = useAdobeAnalytics();
  const reportedPagesRef = useRef(new Set<string>());
  useEffect(() => {
    const page = `${pageRoot}/${pageId}`;
    if (!isMissing || !pageId || reportedPagesRef.current.has(page)) return;
    const reportMissingPage = () => {
      reportedPagesRef.current.add(page);
      const error = { message: "Content not found", code: "CONTENT_NOT_FOUND" };
      trackPageLoadError(error, `helmsight:anchor-page:${page}`, { pageId, pageRoot, loadType: "navigation" });
    };
    // Wait a tick, because the parent's effect runs after this one and may start to fetch the page.
    const timer = setTimeout(reportMissingPage);
    return () => clearTimeout(timer);
  }, [isMissing, pageRoot, pageId, trackPageLoadError]);
}
