import { Injectable } from '@angular/core';
import { get, none, post, service } from '@api/core/service';
import { FileDto } from '@api/common/results';
import { GetLatestWebLogsOutput } from './web-log-records';

@Injectable({ providedIn: 'root' })
export class WebLogServiceProxy extends service('WebLog', {
  getLatestWebLogs: get(none, GetLatestWebLogsOutput),
  downloadWebLogs: post(none, FileDto),
}) {}
