import styled from "@emotion/styled";
import { useSelector } from "react-redux";
import { selectFeatureFlags } from "#state/selectors/app";
import { noSpacing } from "#ui/styles/spacingMixin";
import { SideMenuItem } from "./SideMenuItem";
import type { SideMenuEntry } from "./sideMenuEntries";

interface Props {
  entries: readonly SideMenuEntry[];
  /** Whether this is the main list, where entries look like headings. */
  isMain?: boolean;
  /** Entry whose submenu is open. */
  expandedEntry?: SideMenuEntry;
  /** Called with the tapped entry and its button. */
  onSelect: (entry: SideMenuEntry, button: HTMLElement) => void;
}

/** List of side menu entries. Hides entries whose feature flag is off. */
export function SideMenuList({ entries, isMain = false, expandedEntry, onSelect }: Props) {
  const flags = useSelector(selectFeatureFlags);
  return (
    <List role="list">
      {entries
        .filter(({ flag }) => !flag || flags[flag])
        .map((entry) => (
          <SideMenuItem
            key={entry.id}
            entry={entry}
            isMain={isMain}
            isExpanded={entry === expandedEntry}
            onPress={(event) => onSelect(entry, event.currentTarget)}
          />
        ))}
    </List>
  );
}

const List = styled.ul({ ...noSpacing(), listStyle: "none" });
