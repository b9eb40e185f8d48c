import styled from "@emotion/styled";
import { type ReactNode, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { Link, useLocation } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { toTitleCase } from "#core/text";
import type { RootState } from "#state/RootState";
import { CHAT_MODES } from "#state/types/chat";
import { useFeatureState } from "#ui/hooks/useFeatureState";
import { useHomePageV2 } from "#ui/hooks/useHomePageV2";
import { AddContactIcon } from "#ui/icons/AddContactIcon";
import { BackIcon } from "#ui/icons/BackIcon";
import { CloseIcon } from "#ui/icons/CloseIcon";
import { SearchIcon } from "#ui/icons/SearchIcon";
import { useGoBack } from "#ui/overlays/useGoBack";
import { focusRing } from "#ui/styles/focusRing";
import { touchArea } from "#ui/styles/touchArea";
import { selectChatMode, selectConversationPartnerName, selectConvoListWithName } from "../selectors";
import { clearChatSearch, startSearchChatUsers, toggleChatMode } from "./actions";

/** Header for the chat pages, with a title, buttons and the contact search. */
export function ChatHeader() {
  const { formatMessage } = useIntl();
  const { pathname } = useLocation();
  const partnerName = useSelector(selectConversationPartnerName);
  const contacts = useSelector((state: RootState) => state.chat.contacts);
  const conversations = useSelector(selectConvoListWithName);
  // Without a connection to the ship, contacts can only be shown if they are stored.
  const canShowContacts = useFeatureState() === "ON_SHIP_AUTH" || !!contacts;
  if (/^\/chat\/conversation\b/i.test(pathname)) {
    return (
      <Bar left={<BackButton />}>{partnerName ?? toTitleCase(formatMessage(appMessages.conversationLowerCase))}</Bar>
    );
  }
  if (/^\/chat\/contacts\b/i.test(pathname)) {
    return (
      <>
        <Bar left={<BackButton />} right={<ChatModeButton isEmpty={!contacts?.length} />}>
          {toTitleCase(formatMessage(appMessages.contacts))}
        </Bar>
        {canShowContacts && <ContactSearch />}
      </>
    );
  }
  return (
    <Bar
      left={<ChatModeButton isEmpty={!conversations?.some(({ isContact }) => isContact)} />}
      right={
        canShowContacts && (
          <IconLink to="/chat/contacts" aria-label={toTitleCase(formatMessage(appMessages.contacts))}>
            <AddContactIcon />
          </IconLink>
        )
      }
    >
      {formatMessage(appMessages.chatHeader ?? appMessages.messages)}
    </Bar>
  );
}

interface BarProps {
  left?: ReactNode;
  right?: ReactNode;
  children: ReactNode;
}

const Bar = ({ left, right, children }: BarProps) => (
  <Row>
    <span>{left}</span>
    <Title>{children}</Title>
    <span>{right}</span>
  </Row>
);

/** Back button for the new home page's layout. The classic header already has one. */
function BackButton() {
  const { formatMessage } = useIntl();
  const goBack = useGoBack();
  if (!useHomePageV2()) return null;
  return (
    <IconButton type="button" aria-label={formatMessage(appMessages.goBack)} onClick={goBack}>
      <BackIcon />
    </IconButton>
  );
}

/** Button that turns a list's edit mode on and off. Hidden if there is nothing to edit. */
function ChatModeButton({ isEmpty }: { isEmpty: boolean }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const isSelectMode = useSelector(selectChatMode) === CHAT_MODES.SELECT;
  const edit = formatMessage(appMessages.edit);
  const select = formatMessage(appMessages.select);
  const modes = isSelectMode ? { currentMode: select, otherMode: edit } : { currentMode: edit, otherMode: select };
  if (isSelectMode && isEmpty) return null;
  return (
    <TextButton
      type="button"
      aria-label={formatMessage(appMessages.editButtonAria, modes)}
      onClick={() => dispatch(toggleChatMode())}
    >
      {isSelectMode ? toTitleCase(edit) : formatMessage(appMessages.done)}
    </TextButton>
  );
}

function ContactSearch() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const [text, setText] = useState("");
  const label = formatMessage(appMessages.contactsSearch);
  const clear = () => {
    setText("");
    dispatch(clearChatSearch());
  };
  return (
    <Search
      role="search"
      onSubmit={(event) => {
        event.preventDefault();
        if (text.trim()) dispatch(startSearchChatUsers(text.trim()));
      }}
    >
      <SearchIcon />
      <input
        type="search"
        enterKeyHint="search"
        autoComplete="off"
        spellCheck={false}
        aria-label={formatMessage(appMessages.searchContacts)}
        placeholder={label}
        value={text}
        onChange={({ target }) => (target.value ? setText(target.value) : clear())}
      />
      {text && (
        <IconButton type="button" aria-label={formatMessage(appMessages.clearContactSearch)} onClick={clear}>
          <CloseIcon />
        </IconButton>
      )}
    </Search>
  );
}

const { headerBackground, systemColors } = brandTheme;

const Row = styled.div({
  display: "grid",
  gridTemplateColumns: "minmax(min-content, 1fr) minmax(0, auto) minmax(min-content, 1fr)",
  alignItems: "center",
  gap: "0.5rem",
  minHeight: "2.75rem",
  // Limit the font size, because very large text would push the title out of the header.
  fontSize: "min(1rem, 6vw)",
  padding: "0 max(0.75rem, env(safe-area-inset-right, 0px)) 0 max(0.75rem, env(safe-area-inset-left, 0px))",
  background: headerBackground,
  color: systemColors.white,
  "& > :last-child": { justifySelf: "end" },
});

const Title = styled.span({ fontSize: "1.125em", textAlign: "center", overflowWrap: "anywhere" });

const controlStyles = {
  position: "relative",
  display: "inline-grid",
  placeItems: "center",
  minHeight: "2.75rem",
  padding: 0,
  border: "none",
  background: "none",
  color: "inherit",
  font: "inherit",
  cursor: "pointer",
  WebkitTapHighlightColor: "transparent",
  ...touchArea,
  ...focusRing,
  "&:active": { opacity: 0.6 },
} as const;

const TextButton = styled.button({ ...controlStyles, padding: "0 0.25rem" });
const IconButton = styled.button({ ...controlStyles, minWidth: "2.75rem" });
const IconLink = styled(Link)({ ...controlStyles, minWidth: "2.75rem" });

const Search = styled.form({
  boxSizing: "border-box",
  display: "flex",
  alignItems: "center",
  gap: "0.5rem",
  padding: "0 0.75rem 0.75rem",
  background: headerBackground,
  position: "relative",
  "& > svg": {
    position: "absolute",
    left: "max(calc(0.75rem + 12px), calc(50% - 20rem + 12px))",
    color: brandTheme.textColorGraySecondary,
  },
  "& > input": {
    flex: 1,
    boxSizing: "border-box",
    minWidth: 0,
    maxWidth: "40rem",
    minHeight: "2.75rem",
    margin: "0 auto",
    padding: "0 44px",
    border: "none",
    borderRadius: "1.375rem",
    background: systemColors.white,
    color: brandTheme.black,
    font: "inherit",
    fontSize: "clamp(16px, 1rem, 6vw)",
    appearance: "none",
    "&::-webkit-search-cancel-button": { display: "none" },
    "&:focus-visible": { outline: `3px solid ${systemColors.focusBlue}`, outlineOffset: "1px" },
  },
  "& > button": {
    position: "absolute",
    right: "max(0.75rem, calc(50% - 20rem))",
    color: brandTheme.textColorGraySecondary,
  },
});
