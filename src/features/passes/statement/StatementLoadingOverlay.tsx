import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { FixedSpinner } from "#ui/loading/LoadingOverlay";
import { Body1 } from "#ui/text/Typography";

/** Replaces the page while a statement or its PDF is loading. */
export function StatementLoadingOverlay({ loading }: { loading: boolean }) {
  const { formatMessage } = useIntl();
  return (
    <div role="alert" aria-live="assertive">
      {loading && (
        <PageContainer>
          <PageColumn>
            <Body1 align="center">{formatMessage(appMessages.fetchingStatement)}</Body1>
          </PageColumn>
          <FixedSpinner />
        </PageContainer>
      )}
    </div>
  );
}
