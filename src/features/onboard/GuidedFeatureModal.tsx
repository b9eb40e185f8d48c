import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { RATING_PROMPT_STATES } from "#core/states";
import { analyticsLogEvent } from "#state/actions/tracking";
import { selectActiveGuidedFeature, selectAnchorPageCollection, selectGuidedFeatureList } from "#state/selectors/app";
import type { ContentPageLink } from "#state/shapes/content";
import { guidedFeatureActions } from "#state/slices/guidedFeatures";
import { useContentLink } from "#ui/content/useContentLink";
import { lazyScreen } from "#ui/navigation/lazyScreen";
import { BaseModal } from "#ui/overlays/BaseModal";

const GuidedFeatureStepper = lazyScreen(() => import("./components/GuidedFeatureStepper"), "GuidedFeatureStepper");

/** The guide that is open, over whatever page the guest is on. */
export function GuidedFeatureModal() {
  const dispatch = useDispatch();
  const followLink = useContentLink();
  const { featureId, scheduleId } = useSelector(selectActiveGuidedFeature) ?? {};
  const feature = useSelector(selectGuidedFeatureList)[featureId ?? ""];
  const collection = useSelector(selectAnchorPageCollection);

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
  const follow = (link: ContentPageLink) => {
    followLink(link);
    if (link.type === "internal") close();
  };
  return (
    <BaseModal isOpen contentLabel={feature.name} onRequestClose={close}>
      <GuidedFeatureStepper
        pages={feature.pages.flatMap(({ pageKey }) => {
          const page = collection[pageKey];
          return page ? { ...page, subhead: null } : [];
        })}
        onLink={follow}
        onClose={close}
      />
    </BaseModal>
  );
}
