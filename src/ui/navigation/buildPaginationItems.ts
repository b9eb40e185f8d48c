export interface PaginationItem {
  /** Page number, starting at 1. */
  page: number;
  selected: boolean;
  onClick: () => void;
}

export interface PaginationProps {
  /** Number of pages. */
  count?: number;
  /** Number of the current page, starting at 1. */
  page?: number;
  onChange?: (page: number) => void;
}

export const buildPaginationItems = ({ count = 1, page = 1, onChange }: PaginationProps): PaginationItem[] =>
  Array.from({ length: count }, (_, index) => ({
    page: index + 1,
    selected: index + 1 === page,
    onClick: () => onChange?.(index + 1),
  }));
