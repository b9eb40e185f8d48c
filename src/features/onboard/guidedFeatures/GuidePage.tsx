import styled from "@emotion/styled";
import { useCallback, useEffect, useRef } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useParams } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { joinKey } from "#core/text";
import type { RootState } from "#state/RootState";
import { selectGuidedFeatureList } from "#state/selectors/app";
import { guidedFeatureActions } from "#state/slices/guidedFeatures";
import { Button } from "#ui/buttons/Button";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { useRefreshOnMountAndPull } from "#ui/hooks/useRefreshOnMountAndPull";
import { MinHeightPage } from "#ui/layout/PageContainer";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { useGoBack } from "#ui/overlays/useGoBack";
import { Body1, H1 } from "#ui/text/Typography";

const { guidedFeatureSetActive } = guidedFeatureActions.activeActions;
const { fetchGuidedPages } = guidedFeatureActions.featureActions;

/** Returns to the previous page as soon as the guide is available, and opens the guide there. */
function useOpenGuideOnPreviousPage(key: string, isGuideAvailable: boolean) {
  const dispatch = useDispatch();
  const goBack = useGoBack();
  const hasGoneBack = useRef(false);
  useEffect(() => {
    // Go back only once. This effect may run again before the previous page appears, and would then leave that page as
    // well.
    if (!isGuideAvailable || hasGoneBack.current) return;
    hasGoneBack.current = true;
    goBack();
  }, [isGuideAvailable, goBack]);
  // Open the guide when this page closes. If the guide were already open, going back would only close it.
  useEffect(
    () => () => {
      if (hasGoneBack.current) dispatch(guidedFeatureSetActive(key));
    },
    [key, dispatch],
  );
}

/** Page that opens a guide from a link. Once loaded, the guide appears on top of the previous page. */
export function GuidePage() {
  const { root, id } = useParams();
  const key = joinKey(root, id);
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const goBack = useGoBack();
  const isGuideAvailable = useSelector((state: RootState) => key in selectGuidedFeatureList(state));
  const isLoading = useIsWaitingFor([fetchGuidedPages.type]);
  usePageTitle(formatMessage(appMessages.guidePageTitle));
  useRefreshOnMountAndPull(
    useCallback(() => dispatch(fetchGuidedPages()), [dispatch]),
    "reloadGuide",
  );

  useOpenGuideOnPreviousPage(key, isGuideAvailable);

  return (
    <Page>
      <LoadingOverlay display={isLoading} />
      <H1 align="center">{formatMessage(appMessages.guidePageTitle)}</H1>
      {!isLoading && !isGuideAvailable && (
        <>
          <Body1 align="center">{formatMessage(appMessages.guidePageBody)}</Body1>
          <Button kind="PRIMARY_CTA" type="button" onClick={() => dispatch(fetchGuidedPages({ force: true }))}>
            {formatMessage(appMessages.reload)}
          </Button>
          <Button kind="SECONDARY_CTA" type="button" onClick={goBack}>
            {formatMessage(appMessages.goBack)}
          </Button>
        </>
      )}
    </Page>
  );
}

const Page = styled(MinHeightPage)({
  boxSizing: "border-box",
  maxWidth: "30rem",
  margin: "0 auto",
  padding: "1.5rem",
  display: "grid",
  alignContent: "center",
  gap: "1rem",
});
