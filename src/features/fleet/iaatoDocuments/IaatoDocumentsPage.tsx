import styled from "@emotion/styled";
import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import type { RootState } from "#state/RootState";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { ArrowRightIcon } from "#ui/icons/ArrowRightIcon";
import { PdfIcon } from "#ui/icons/PdfIcon";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { ListRow } from "#ui/lists/ListRow";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { Body1, H1 } from "#ui/text/Typography";
import { iaatoActions } from "../reducers";

/** List of the documents that guests must read before they go ashore on an expedition. */
export function IaatoDocumentsPage() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const documents = useSelector((state: RootState) => state.app.iaato);
  const title = formatMessage(appMessages.regularatoryDocs);
  usePageTitle(title);
  const isFetchingDocuments = useIsWaitingFor([iaatoActions.fetchIaatoDocs.type]);
  const hasNoDocuments = !Object.keys(documents).length;
  useEffect(() => {
    dispatch(iaatoActions.fetchIaatoDocs());
  }, [dispatch]);
  return (
    <PageContainer>
      <PageColumn>
        <H1 margin="0">{title}</H1>
        <List>
          {Object.entries(documents).map(([name, file]) => (
            <li key={name}>
              <ListRow
                to={encodeURIComponent(file.name)}
                icon={<PdfIcon />}
                title={name}
                end={<ArrowRightIcon width="16" height="16" />}
              />
            </li>
          ))}
        </List>
        {hasNoDocuments && !isFetchingDocuments && (
          <Body1 role="status">{formatMessage(appMessages.connectToNetworkGeneral)}</Body1>
        )}
        <LoadingOverlay display={hasNoDocuments && isFetchingDocuments} />
      </PageColumn>
    </PageContainer>
  );
}

const List = styled.ul({
  margin: 0,
  padding: 0,
  listStyle: "none",
  "& > li + li": { borderTop: `1px solid ${brandTheme.dividerColorBlue}` },
});
