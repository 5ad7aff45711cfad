import { plainList, record } from '@api/core/record';

export class GetLatestWebLogsOutput extends record({ latestWebLogLines: plainList<string>() }) {}
