import type { BranchListDto } from '@api/identity/branch-records';

/** At a start station lists show what leaves, at an end station what arrives; other branches leave it as it was. */
export function esQueryAt(branch?: BranchListDto): boolean | undefined {
  if (branch?.isStartingStation) return false;
  return branch?.isEndStation ? true : undefined;
}
