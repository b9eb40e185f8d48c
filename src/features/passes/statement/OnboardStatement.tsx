import { useCallback } from "react";
import { useSelector, useStore } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { getParty } from "#state/actions/account";
import type { RootState } from "#state/RootState";
import { selectCurrentUser } from "#state/selectors/account";
import { selectFeatureFlags } from "#state/selectors/app";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { useOnAppResume } from "#ui/hooks/useOnAppResume";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { useRefreshOnMountAndPull } from "#ui/hooks/useRefreshOnMountAndPull";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { FocusableScrollArea } from "#ui/layout/scrollAreas";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { HiddenPageHeading } from "#ui/text/HiddenPageHeading";
import { Body1 } from "#ui/text/Typography";
import { loadInvoice, loadPastInvoice } from "../actions";
import { selectInvoice, selectIsDisembarkationDay } from "../selectors";
import { RecentChargesMessage } from "./RecentChargesMessage";
import { StatementTable } from "./StatementTable";

const LOADING_ACTION_TYPES = [loadInvoice.type, loadPastInvoice.type];

export function OnboardStatement() {
  const { formatMessage } = useIntl();
  usePageTitle(formatMessage(appMessages.onboardStatement), formatMessage(appMessages.myAccount));
  const { INVOICE_SHOW_NONREFUNDABLE } = useSelector(selectFeatureFlags);
  const statement = useSelector(selectInvoice);
  const guest = useSelector(selectCurrentUser);
  const isDisembarkationDay = useSelector(selectIsDisembarkationDay);
  const isLoading = useIsWaitingFor(LOADING_ACTION_TYPES);
  const { dispatch, getState } = useStore<RootState>();
  const refresh = useCallback(() => {
    const state = getState();
    // If there is no statement yet, `StatementRoute` is already loading one.
    if (!selectInvoice(state)) return;
    // The statement can't be shown without the guest's data. Load the data again, because an earlier request may have
    // failed.
    if (!selectCurrentUser(state)) dispatch(getParty());
    dispatch(loadInvoice({ force: true }));
  }, [dispatch, getState]);
  useRefreshOnMountAndPull(refresh);
  useOnAppResume(refresh);
  const isRoutedAccount = !!guest?.routedAccount;
  return (
    <PageContainer>
      <HiddenPageHeading>{formatMessage(appMessages.onboardStatement)}</HiddenPageHeading>
      <LoadingOverlay display={isLoading && !statement} />
      <PageColumn>
        {guest && statement ? (
          <>
            <FocusableScrollArea>
              <StatementTable
                includeBuyer={!isRoutedAccount}
                showNonrefundableBalance={!!INVOICE_SHOW_NONREFUNDABLE}
                statement={statement}
              />
            </FocusableScrollArea>
            <RecentChargesMessage isRoutedAccount={isRoutedAccount} lastDayOfCruise={isDisembarkationDay} />
          </>
        ) : (
          <Body1 align="center">{formatMessage(appMessages.fetchingStatement)}</Body1>
        )}
      </PageColumn>
    </PageContainer>
  );
}
