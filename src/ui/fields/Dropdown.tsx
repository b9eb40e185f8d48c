import styled from "@emotion/styled";
import {
  isValidElement,
  type KeyboardEvent,
  type ReactElement,
  type ReactNode,
  useEffect,
  useId,
  useRef,
  useState,
} from "react";
import { isMessage } from "#brand/messages/isMessage";
import { brandTheme } from "#brand/theme/brandTheme";
import { ChevDownIcon } from "../icons/ChevDownIcon";
import { LAYERS } from "../styles/layers";
import { preventPropForwarding } from "../styles/preventPropForwarding";
import { Text } from "../text/Text";
import { ScreenReaderOnly } from "../text/Typography";
import { fieldTextStyles, getFieldFocusStyles } from "./fieldStyles";
import { hasRoomOnlyAbove } from "./hasRoomOnlyAbove";

export interface DropdownOption {
  value: string;
  label: string;
  description?: string;
  disabled?: boolean;
}

interface DropdownProps {
  input: { value: string; onChange(value: string): void; onBlur?(value: string): void };
  meta?: { touched?: boolean; error?: unknown };
  /**
   * An option with an empty value is a placeholder. It is shown until the guest chooses an option, but isn't in the
   * list.
   */
  options: readonly DropdownOption[];
  label?: ReactNode;
  showLabel?: boolean;
  /** Shown if no option is selected. Screen readers read out the placeholder even if an option is selected. */
  placeholder?: string;
  disabled?: boolean;
  helperText?: string;
  /** Called with an object shaped like a select's change event: `target.value` is the chosen value. */
  onChange?: (event: { target: { value: string } }) => void;
}

const MAX_LIST_HEIGHT_PX = 300;
const REFOCUS_DELAY_MS = 50;

/** Returns the label as a string. If the label is an element, joins the strings among its children. */
function getLabelString(label: ReactNode) {
  if (typeof label === "string") return label;
  if (!isValidElement(label)) return "";
  const { children } = (label as ReactElement<{ children?: ReactNode }>).props;
  return [children]
    .flat()
    .filter((child) => typeof child === "string")
    .join(" ")
    .trim();
}

const getErrorMessage = (error: unknown) => String(isMessage(error) ? error.defaultMessage : error);

/** Select with a custom list of options. Unlike in a native select, each option can have a description. */
export function Dropdown({
  input,
  meta = {},
  options,
  label,
  showLabel = true,
  placeholder = "",
  disabled = false,
  helperText,
  onChange,
}: DropdownProps) {
  const [isOpen, setIsOpen] = useState(false);
  const [opensUpward, setOpensUpward] = useState(false);
  const [highlightedIndex, setHighlightedIndex] = useState(-1);
  const boxRef = useRef<HTMLDivElement>(null);
  const triggerRef = useRef<HTMLDivElement>(null);
  const listRef = useRef<HTMLDivElement>(null);
  const messageId = useId();

  const listedOptions = options.filter(({ value }) => value !== "");
  const enabledIndexes = listedOptions.flatMap((option, index) => (option.disabled ? [] : [index]));
  const firstEnabledIndex = enabledIndexes[0];
  const lastEnabledIndex = enabledIndexes.at(-1);
  const selectedOption = options.find(({ value }) => value === input.value);
  const isWrong = !!meta.touched && !!meta.error;
  const message = isWrong ? getErrorMessage(meta.error) : helperText;
  const listLabel = getLabelString(label) || "Dropdown";
  const getTriggerLabel = () => {
    if (placeholder) return `${listLabel}, ${placeholder}`;
    return selectedOption ? `${listLabel}, ${selectedOption.label} selected` : listLabel;
  };

  const close = () => {
    setIsOpen(false);
    setHighlightedIndex(-1);
  };
  const open = () => {
    const selectedIndex = listedOptions.findIndex(({ value }) => value === input.value);
    setHighlightedIndex(selectedIndex >= 0 ? selectedIndex : (firstEnabledIndex ?? 0));
    setOpensUpward(!!boxRef.current && hasRoomOnlyAbove(boxRef.current, MAX_LIST_HEIGHT_PX));
    setIsOpen(true);
  };
  const selectOption = (option: DropdownOption | undefined) => {
    if (!option || option.disabled || disabled) return;
    input.onChange(option.value);
    onChange?.({ target: { value: option.value } });
    close();
    // Selecting an option may close the form, so the field may no longer exist after the delay.
    setTimeout(() => triggerRef.current?.focus(), REFOCUS_DELAY_MS);
    // Mark the field as touched, as if the guest had left it.
    input.onBlur?.(option.value);
  };

  // The arrow keys skip disabled options, and wrap around at the ends of the list.
  const nextIndex = enabledIndexes.find((index) => index > highlightedIndex) ?? firstEnabledIndex;
  const previousIndex = enabledIndexes.filter((index) => index < highlightedIndex).at(-1) ?? lastEnabledIndex;
  const keyHandlers: Record<string, () => void> = {
    ArrowDown: () => setHighlightedIndex(nextIndex ?? highlightedIndex),
    ArrowUp: () => setHighlightedIndex(previousIndex ?? highlightedIndex),
    Home: () => setHighlightedIndex(firstEnabledIndex ?? 0),
    End: () => setHighlightedIndex(lastEnabledIndex ?? listedOptions.length - 1),
    Escape: close,
    Enter: () => selectOption(listedOptions[highlightedIndex]),
    " ": () => selectOption(listedOptions[highlightedIndex]),
  };
  const handleKeyDown = (event: KeyboardEvent) => {
    const isOpeningKey = ["Enter", " ", "ArrowDown", "ArrowUp"].includes(event.key);
    const keyHandler = isOpen ? keyHandlers[event.key] : isOpeningKey && open;
    // Tab moves focus to the next field. Close the list, because it could cover that field.
    if (isOpen && event.key === "Tab") close();
    if (disabled || !keyHandler) return;
    event.preventDefault();
    keyHandler();
  };

  // This effect has no dependency list, because `close` is a new function on each render.
  useEffect(() => {
    if (!isOpen) return;
    const closeOnOutsideClick = ({ target }: PointerEvent) => {
      if (!boxRef.current?.contains(target as Node)) close();
    };
    document.addEventListener("pointerdown", closeOnOutsideClick);
    return () => document.removeEventListener("pointerdown", closeOnOutsideClick);
  });
  useEffect(() => {
    // On a small screen, the list may fit neither below nor above the field, so scroll it into view.
    if (isOpen) listRef.current?.scrollIntoView?.({ block: "nearest" });
  }, [isOpen]);
  useEffect(() => {
    if (isOpen) listRef.current?.children[highlightedIndex]?.scrollIntoView?.({ block: "nearest" });
  }, [isOpen, highlightedIndex]);

  return (
    <Outer>
      <Box ref={boxRef} data-testid="custom-dropdown-container">
        <Trigger
          ref={triggerRef}
          role="button"
          tabIndex={disabled ? -1 : 0}
          isWrong={isWrong}
          isDisabled={disabled}
          aria-label={getTriggerLabel()}
          aria-haspopup="listbox"
          aria-expanded={isOpen}
          aria-disabled={disabled}
          aria-describedby={message ? messageId : undefined}
          data-testid="custom-dropdown-button"
          onClick={() => !disabled && (isOpen ? close() : open())}
          onKeyDown={handleKeyDown}
        >
          <span aria-hidden>
            {showLabel && (
              <Text component="span" display="block" fontSize="0.75rem" fontWeight={500} color="black">
                {label}
              </Text>
            )}
            <SelectedText isChosen={!!selectedOption} data-testid="dropdown-selected-value">
              {selectedOption?.label ?? placeholder}
            </SelectedText>
          </span>
          <Chevron data-testid="dropdown-chevron-icon" />
        </Trigger>
        {isOpen && !disabled && (
          <List
            ref={listRef}
            role="listbox"
            opensUpward={opensUpward}
            aria-label={listLabel}
            data-testid="custom-dropdown-menu"
          >
            {listedOptions.map((option, index) => (
              <Row
                key={option.value}
                role="option"
                isHighlighted={index === highlightedIndex}
                aria-selected={option.value === input.value}
                aria-disabled={option.disabled}
                data-testid={`dropdown-option-${option.value}`}
                onClick={() => selectOption(option)}
                onMouseEnter={() => !option.disabled && setHighlightedIndex(index)}
              >
                <Text component="span" display="block" fontSize="1rem" fontWeight={500} color="black">
                  {option.label}
                </Text>
                {option.description && (
                  <Text component="span" display="block" fontSize="0.875rem">
                    {option.description}
                  </Text>
                )}
              </Row>
            ))}
          </List>
        )}
      </Box>
      {/* Focus stays on the field, so screen readers need this text to announce the highlighted option. */}
      <ScreenReaderOnly role="status">{isOpen && listedOptions[highlightedIndex]?.label}</ScreenReaderOnly>
      {message && (
        <Message id={messageId} isWrong={isWrong}>
          {message}
        </Message>
      )}
    </Outer>
  );
}

const { systemColors, textColorGraySecondary, lighterGray, lightGray, inactive, gray, white } = brandTheme;

/** `FieldGrid` removes this margin, because the grid sets the space between fields. */
const Outer = styled.div({ margin: "10px 0" });

const Box = styled.div({ position: "relative", width: "100%" });

const Trigger = styled(
  "div",
  preventPropForwarding("isWrong", "isDisabled"),
)<{ isWrong: boolean; isDisabled: boolean }>(({ isWrong, isDisabled }) => ({
  display: "flex",
  justifyContent: "space-between",
  alignItems: "center",
  boxSizing: "border-box",
  minHeight: "58px",
  padding: "0.4rem 12px",
  border: `1px solid ${isWrong ? systemColors.red : textColorGraySecondary}`,
  borderRadius: "4px",
  outline: "none",
  background: isWrong ? systemColors.lightRed : white,
  cursor: "pointer",
  ...(isDisabled
    ? { opacity: 0.6, background: lightGray, cursor: "not-allowed" }
    : { "&:focus": getFieldFocusStyles(isWrong) }),
}));

const Chevron = styled(ChevDownIcon)({
  flex: "none",
  width: "20px",
  height: "20px",
  transition: "transform 0.2s",
  "[aria-expanded=true] > &": { transform: "rotate(180deg)" },
  "@media (prefers-reduced-motion: reduce)": { transition: "none" },
});

const List = styled(
  "div",
  preventPropForwarding("opensUpward"),
)<{ opensUpward: boolean }>(({ opensUpward }) => ({
  position: "absolute",
  zIndex: LAYERS.dropdown,
  [opensUpward ? "bottom" : "top"]: "calc(100% + 4px)",
  right: 0,
  left: 0,
  overflow: "auto",
  overscrollBehavior: "contain",
  maxHeight: `${MAX_LIST_HEIGHT_PX}px`,
  borderRadius: "4px",
  background: white,
  boxShadow: "0 4px 16px rgba(51, 51, 51, 0.25)",
  "@media (prefers-reduced-motion: no-preference)": { scrollBehavior: "smooth" },
}));

const Row = styled(
  "div",
  preventPropForwarding("isHighlighted"),
)<{ isHighlighted: boolean }>(({ isHighlighted }) => ({
  padding: "12px",
  background: isHighlighted ? lighterGray : white,
  cursor: "pointer",
  "&:hover": { background: lighterGray },
  "&[aria-selected=true]": { boxShadow: `inset 4px 0 ${brandTheme.primary}` },
  "&[aria-disabled=true]": { background: white, opacity: 0.5, cursor: "not-allowed" },
}));

const SelectedText = styled("span", preventPropForwarding("isChosen"))<{ isChosen: boolean }>(
  fieldTextStyles,
  ({ isChosen }) => ({
    display: "block",
    color: isChosen ? undefined : inactive,
  }),
);

const Message = styled("div", preventPropForwarding("isWrong"))<{ isWrong: boolean }>(
  fieldTextStyles,
  ({ isWrong }) => ({
    marginTop: "4px",
    fontSize: "0.75rem",
    color: isWrong ? systemColors.red : gray,
  }),
);
