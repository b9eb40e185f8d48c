import styled from "@emotion/styled";
import { useSelector } from "react-redux";
import { useParams } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { anchorImageSrc } from "#core/contentUrls";
import { ButtonLink } from "#ui/buttons/ButtonLink";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { LoadingOrUnavailablePage } from "#ui/loading/LoadingOrUnavailablePage";
import { LabelValue } from "#ui/text/LabelValue";
import { LabelValueList } from "#ui/text/LabelValueList";
import { SanitizedHtml } from "#ui/text/SanitizedHtml";
import { Body1, H1 } from "#ui/text/Typography";
import { getWineList } from "../actions";
import { selectWineList } from "../selectors";
import { WinePrice } from "./WinePrice";

/** Details page for a wine. */
export function WineDetailsPage() {
  const { formatMessage } = useIntl();
  const { wineId } = useParams();
  const wine = useSelector(selectWineList).find(({ id }) => id === wineId);
  usePageTitle(wine?.name, formatMessage(appMessages.wine));
  if (!wine) {
    return (
      <LoadingOrUnavailablePage
        fetches={[getWineList.type]}
        action={
          <ButtonLink kind="SECONDARY_CTA" to="/diningAndDrinks/winelist">
            {formatMessage(appMessages.wineListTitle)}
          </ButtonLink>
        }
      />
    );
  }
  const { name, description, price, image } = wine;
  const origin = [
    [appMessages.wineFamily, wine.wineFamily],
    [appMessages.wineType, wine.wineType],
    [appMessages.wineLocation, wine.wineLocation],
  ] as const;
  return (
    <PageContainer>
      <PageColumn>
        {image && <BottleImage src={anchorImageSrc(image) ?? undefined} alt={image.alt} />}
        <div>
          <H1 margin="0 0 0.25rem">{name}</H1>
          <WinePrice price={price} />
        </div>
        {description && <SanitizedHtml component={Body1} as="div" html={description} />}
        <LabelValueList>
          {origin.map(
            ([label, value]) => value && <LabelValue key={label.id} label={formatMessage(label)} value={value} />,
          )}
        </LabelValueList>
      </PageColumn>
    </PageContainer>
  );
}

const BottleImage = styled.img({ width: "100%", maxHeight: "45vh", objectFit: "cover", borderRadius: "4px" });
