/** Why something with a printer didn't happen, as the user may read it. */
export enum BprinterError {
  ConnectFailed = '连接失败',
  DuplicateConnect = '已经与目标蓝牙设备建立连接',
  QuitConnect = '放弃与目标蓝牙设备建立连接',
  NoDeviceConnected = '目前没有连接任何蓝牙设备',
  IsScaning = '正在扫描，请等到该次操作结束后重试',
  IsConnecting = '正在连接，请等到该次操作结束后重试',
  TargetUndetectable = '未能扫描到目标设备',
  BluetoothDisabled = '未启用蓝牙',
}
