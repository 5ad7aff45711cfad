/*
 * Declares the calls that list the server's caches, clear one of them or clear them all. Only
 * clearing one takes input, sent as a body.
 */
import { Injectable } from '@angular/core';
import { EntityDtoOfString } from '@api/common/results';
import { body, get, none, post, service } from '@api/core/service';
import { ListResultDtoOfCacheDto } from './caching-records';

@Injectable({ providedIn: 'root' })
export class CachingServiceProxy extends service('Caching', {
  getAllCaches: get(none, ListResultDtoOfCacheDto),
  clearCache: post((input: EntityDtoOfString) => body(input)),
  clearAllCaches: post(none),
}) {}
