/**
 * Builds the branches, with flags that are off unless the entry switches them on.
 */
const branch = (id: number, name: string, shortName: string, flags: object) => ({
  id,
  name,
  shortName,
  isActive: true,
  isCarrierStation: false,
  isStartingStation: false,
  isRoutingStation: false,
  isEndStation: false,
  isDefaultBranch: false,
  ...flags,
});

/**
 * Other samples refer to these ids: bills start at 1 or 2 and end at 2 or 3.
 */
export const branches = [
  branch(1, '上海青浦网点', 'SH', { isStartingStation: true, isCarrierStation: true, isDefaultBranch: true }),
  branch(2, '广州白云网点', 'GZ', { isStartingStation: true, isEndStation: true }),
  branch(3, '成都双流网点', 'CD', { isEndStation: true }),
  branch(4, '武汉中转站', 'WH', { isRoutingStation: true }),
];
