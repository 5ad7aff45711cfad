/*
 * Declares a cache's record, known by name, and its list wrapper.
 */
import { listResult, record, text } from '@api/core/record';

export class CacheDto extends record({ name: text }) {}
export class ListResultDtoOfCacheDto extends listResult(() => CacheDto) {}
