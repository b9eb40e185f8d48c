import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { RATING_PROMPT_STATES } from "#core/states";
import { analyticsLogEvent } from "#state/actions/tracking";
import { selectActiveGuidedFeature, selectAnchorPageCollection, selectGuidedFeatureList } from "#state/selectors/app";
import { guidedFeatureActions } from "#state/slices/guidedFeatures";
import type { ContentPageLink } from "#state/types/content";
import { useContentLinkHandler } from "#ui/content/useContentLinkHandler";
import { lazyScreen } from "#ui/loading/lazyScreen";
import { BaseModal } from "#ui/overlays/BaseModal";

const GuidedFeatureStepper = lazyScreen(() => import("./GuidedFeatureStepper"), "GuidedFeatureStepper");

/** Dialog with the current guide. It opens on top of any page. */
export function GuidedFeatureModal() {
  const dispatch = useDispatch();
  const followLink = useContentLinkHandler();
  const { featureId, scheduleId } = useSelector(selectActiveGuidedFeature) ?? {};
  const feature = useSelector(selectGuidedFeatureList)[featureId ?? ""];
  const pageCollection = useSelector(selectAnchorPageCollection);

  useEffect(() => {
    if (featureId) dispatch(analyticsLogEvent("UI_INTERACTION", { interaction: "GUIDED_FEATURE", feature: featureId }));
  }, [featureId, dispatch]);

  if (!feature) return null;
  const close = () => {
    dispatch(analyticsLogEvent("UI_INTERACTION", { interaction: "GUIDED_FEATURE", dismiss: featureId }));
    if (scheduleId) {
      const { setScheduledFeatureStatus } = guidedFeatureActions.scheduleActions;
      dispatch(setScheduledFeatureStatus(scheduleId, RATING_PROMPT_STATES.DISMISSED));
    }
    dispatch(guidedFeatureActions.activeActions.guidedFeatureClearActive());
  };
  const handleLink = (link: ContentPageLink) => {
    followLink(link);
    if (link.type === "internal") close();
  };
  return (
    // The key makes another guide start with its first page.
    <BaseModal key={featureId} isOpen contentLabel={feature.name} onRequestClose={close}>
      <GuidedFeatureStepper
        pages={feature.pages.flatMap(({ pageKey }) => {
          const page = pageCollection[pageKey];
          return page ? { ...page, subhead: null } : [];
        })}
        onLink={handleLink}
        onClose={close}
      />
    </BaseModal>
  );
}
