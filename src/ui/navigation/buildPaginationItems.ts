export interface PaginationItem {
  /** From 1. */
  page: number;
  selected: boolean;
  onClick: () => void;
}

export interface PaginationProps {
  /** How many pages there are. */
  count?: number;
  /** The current one, from 1. */
  page?: number;
  onChange?: (page: number) => void;
}

/** One item for each page. */
export const buildPaginationItems = ({ count = 1, page = 1, onChange }: PaginationProps): PaginationItem[] =>
  Array.from({ length: count }, (_, index) => ({
    page: index + 1,
    selected: index + 1 === page,
    onClick: () => onChange?.(index + 1),
  }));
