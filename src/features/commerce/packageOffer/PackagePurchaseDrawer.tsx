import styled from "@emotion/styled";
import { useDispatch, useSelector } from "react-redux";
import { useLocation } from "react-router";
import { getAnalyticsPageInfo } from "#analytics/analyticsPageInfo";
import { useAdobeAnalytics } from "#analytics/useAdobeAnalytics";
import { appMessages } from "#brand/messages/appMessages";
import { systemColors } from "#brand/theme/systemColors";
import { useIntl } from "#brand/useIntl";
import { formatPrice } from "#core/money";
import { toTitleCase } from "#core/text";
import { Button } from "#ui/buttons/Button";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { ActionLayout } from "#ui/layout/ActionLayout";
import { PageColumn } from "#ui/layout/PageColumn";
import { AmountList } from "#ui/lists/AmountList";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { TopDrawer } from "#ui/overlays/TopDrawer";
import { Body1, Body2, H3, ScreenReaderOnly } from "#ui/text/Typography";
import { formatPackageTotal } from "./offerRules";
import { PackagePriceHeader } from "./PackagePriceHeader";
import { bvzStatusActions } from "./reducers";
import { selectPackageEligibleNotPurchased, selectPackageRelevantGuests } from "./selectors";

interface Props {
  isOpen: boolean;
  onClose: () => void;
  packageDetails: {
    packageName: string;
    /** The price per guest for the whole voyage. */
    totalRate?: string;
    rate?: number;
    daysOnShip?: number;
    /** Extra charge, shown above the total. Not set yet, because the content service doesn't provide it. */
    protectionPlanIncrease?: number;
  };
}

/** Drawer for buying the package for all guests on the booking who don't have it yet. */
export function PackagePurchaseDrawer({ isOpen, onClose, packageDetails }: Props) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { pathname } = useLocation();
  const { trackButtonClick } = useAdobeAnalytics();
  const guests = useSelector(selectPackageRelevantGuests);
  const eligibleGuests = useSelector(selectPackageEligibleNotPurchased);
  const isBuying = useIsWaitingFor([bvzStatusActions.purchaseBvz.type]);
  const { packageName, totalRate, rate, daysOnShip, protectionPlanIncrease } = packageDetails;
  const purchased = appMessages.purchased && formatMessage(appMessages.purchased);

  const buyPackage = () => {
    trackButtonClick("bountiva:purchase", "purchase", getAnalyticsPageInfo(pathname).name);
    dispatch(bvzStatusActions.purchaseBvz());
  };
  const increaseMessage = protectionPlanIncrease && appMessages.protectionPlanIncrease;
  return (
    <TopDrawer isOpen={isOpen} onCloseHandler={onClose} drawerTitle={packageName}>
      <LoadingOverlay display={isBuying} />
      <ActionLayout
        action={
          <Button
            kind="PRIMARY_CTA"
            type="button"
            data-testid="bountiva-purchase-cta"
            disabled={isBuying}
            onClick={buyPackage}
          >
            {formatMessage(appMessages.purchase)}
          </Button>
        }
      >
        <PageColumn>
          <PackagePriceHeader packageName={packageName} totalRate={totalRate} />
          <section>
            <H3 component="h2">{formatMessage(appMessages.guests)}</H3>
            <List>
              {guests.map(({ fidelioId, firstName, lastName, bvzAlreadyPurchased }) => (
                <Body1 component="li" key={fidelioId}>
                  {toTitleCase(`${firstName} ${lastName}`)}
                  {bvzAlreadyPurchased && (
                    <>
                      <PurchasedLabel aria-hidden> - {purchased}</PurchasedLabel>
                      <ScreenReaderOnly component="span">, {purchased}</ScreenReaderOnly>
                    </>
                  )}
                </Body1>
              ))}
            </List>
          </section>
          {[appMessages.disclaimerBuyNow, appMessages.disclaimerPurchase].map(
            (text) => text && <Body2 key={text.id}>{formatMessage(text)}</Body2>,
          )}
          <AmountList
            lines={
              increaseMessage
                ? [{ label: formatMessage(increaseMessage), amount: formatPrice(protectionPlanIncrease) }]
                : []
            }
            total={{
              // This message is just "Total".
              label: formatMessage(appMessages.crewAppreciationTotal),
              amount: formatPackageTotal(rate, daysOnShip, eligibleGuests.length),
            }}
          />
        </PageColumn>
      </ActionLayout>
    </TopDrawer>
  );
}

const List = styled.ul({ margin: 0, padding: 0, listStyle: "none" });

const PurchasedLabel = styled.span({ color: systemColors.green });
