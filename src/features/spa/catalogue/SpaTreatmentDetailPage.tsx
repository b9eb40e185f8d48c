import styled from "@emotion/styled";
import { type ReactNode, useEffect, useMemo, useRef, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useParams } from "react-router";
import { cardImages } from "#brand/images/cardImages";
import { spaCategoryTileImage } from "#brand/images/spaCategoryTileImage";
import { appMessages } from "#brand/messages/appMessages";
import { durationMessages } from "#brand/messages/durationMessages";
import { useIntl } from "#brand/useIntl";
import { anchorAssetUrl } from "#core/contentUrls";
import { durationMinutesText } from "#core/durations";
import { WAITING_FOR } from "#core/waitingFor";
import { fillPath } from "#net/fillPath";
import { trackProductDetailViewAction } from "#state/actions/tracking";
import { selectIsInPreBookingWindow, selectUserIsPreCruise } from "#state/selectors/bookings";
import { selectSpaServices } from "#state/selectors/cruise";
import type { SpaTreatment } from "#state/types/spa";
import { ButtonLink } from "#ui/buttons/ButtonLink";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { DurationIcon } from "#ui/icons/DurationIcon";
import { PriceIcon } from "#ui/icons/PriceIcon";
import { HeroPage } from "#ui/layout/HeroPage";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { IconDetailRow } from "#ui/lists/IconDetailRow";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { TabSelector } from "#ui/navigation/TabSelector";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { Body1, H2 } from "#ui/text/Typography";
import { selectSpaIsBookable } from "../selectors";
import { useFetchPreCruiseTreatments } from "../useFetchPreCruiseTreatments";
import { buildTreatmentAnalyticsProduct, useTrackTreatmentBookClick } from "./useTrackTreatmentBookClick";
import { useTreatmentPriceLabel } from "./useTreatmentPriceLabel";

/** Page of a spa treatment with its picture, description and price, and a link to the booking form. */
export function SpaTreatmentDetailPage() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { serviceGroup = "", treatmentID = "" } = useParams();
  const service = useSelector(selectSpaServices).find((candidate) => candidate.serviceGroup === serviceGroup);
  const treatment = service?.treatments?.find(({ id }) => id === treatmentID);
  usePageTitle(treatment?.name, service?.title, formatMessage(appMessages.browseSpaCatalog));
  const isFetchingTreatments = useFetchPreCruiseTreatments(serviceGroup);
  const isFetchingCatalogue = useIsWaitingFor([WAITING_FOR.SPA_DATA_LOAD]);
  const isLoading = isFetchingTreatments || (!treatment && isFetchingCatalogue);
  const isTreatmentLoaded = !!treatment && !isLoading;

  const trackedTreatmentRef = useRef<string>(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: report one product view for each shown treatment
  useEffect(() => {
    const key = `${serviceGroup}:${treatmentID}`;
    if (!isTreatmentLoaded || trackedTreatmentRef.current === key) return;
    trackedTreatmentRef.current = key;
    dispatch(trackProductDetailViewAction(buildTreatmentAnalyticsProduct(treatment)));
  }, [isTreatmentLoaded, serviceGroup, treatmentID]);

  return (
    <>
      <LoadingOverlay display={isLoading} />
      {treatment ? (
        <TreatmentView treatment={treatment} serviceGroup={serviceGroup} />
      ) : (
        <PageContainer>
          {!isLoading && (
            <PageColumn>
              <Body1 align="center">{formatMessage(appMessages.noTreatmentsAvailable)}</Body1>
            </PageColumn>
          )}
        </PageContainer>
      )}
    </>
  );
}

interface ViewProps {
  treatment: SpaTreatment;
  serviceGroup: string;
}

function TreatmentView({ treatment, serviceGroup }: ViewProps) {
  const { formatMessage } = useIntl();
  const trackBookClick = useTrackTreatmentBookClick();
  const isPreCruise = useSelector(selectUserIsPreCruise);
  const isInBookingWindow = useSelector(selectIsInPreBookingWindow);
  const canBook = useSelector(selectSpaIsBookable) && isInBookingWindow;
  const { id, name, duration, treatmentImageUrl } = treatment;
  const booking = fillPath("/spa/:serviceGroup/:id/book", { serviceGroup, id });
  const bookNow = formatMessage(appMessages.bookNow);

  const [tab, setTab] = useState("overview");
  const tabOptions = useMemo(() => {
    const option = (tabId: string, title: string, content: () => ReactNode) => ({
      id: tabId,
      label: (
        <Body1 component="span" color="secondary" textTransform="capitalize">
          {title}
        </Body1>
      ),
      content,
      onFocus: () => setTab(tabId),
    });
    const [title, terms] = isPreCruise
      ? [appMessages.contractTermsTabTitle, treatment.contractTerms]
      : [appMessages.howToBookTabTitle, treatment.howToBook];
    return [
      option("overview", formatMessage(appMessages.detailsOverviewTabTitle), () => (
        <TreatmentOverview {...treatment} />
      )),
      option("howToBook-contractTerms", formatMessage(title), () => (
        <Html component={Body1} as="div" html={terms || formatMessage(appMessages.noAdditionalTreatmentDetails)} />
      )),
    ];
  }, [treatment, isPreCruise, formatMessage]);

  return (
    <HeroPage
      images={[anchorAssetUrl(treatmentImageUrl), spaCategoryTileImage(serviceGroup), cardImages.fallback]}
      action={
        canBook && (
          <ButtonLink
            kind="PRIMARY_CTA"
            to={booking}
            aria-label={[bookNow, name, duration].filter(Boolean).join(": ")}
            onClick={() => trackBookClick(booking, treatment)}
          >
            {bookNow}
          </ButtonLink>
        )
      }
    >
      <PageColumn>
        <H2 component="h1" color="secondary" margin="0">
          {name}
        </H2>
        <div>
          <TabSelector variant="fullWidth" tabOptions={tabOptions} stateValue={tab} setStateValue={setTab} />
        </div>
      </PageColumn>
    </HeroPage>
  );
}

function TreatmentOverview({ price, duration, description }: SpaTreatment) {
  const { formatMessage } = useIntl();
  return (
    <>
      <Facts>
        <IconDetailRow
          icon={<PriceIcon />}
          title={formatMessage(appMessages.price)}
          subtitle={useTreatmentPriceLabel(price) ?? price}
        />
        {!!Number(duration) && (
          <IconDetailRow
            icon={<DurationIcon />}
            title={formatMessage(appMessages.duration)}
            subtitle={durationMinutesText(duration, formatMessage, durationMessages)}
          />
        )}
      </Facts>
      {description.map((html) => (
        <Html key={html} component={Body1} as="div" html={html} />
      ))}
    </>
  );
}

const Facts = styled.div({ display: "flex", flexWrap: "wrap", columnGap: "2.5rem", margin: "-0.5rem 0 0.75rem" });

const Html = styled(SanitizedHtml)({ "&&& p": { margin: 0 } });
