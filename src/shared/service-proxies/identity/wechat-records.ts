import { id, json, memberOf, plainList, record, text } from '@api/core/record';
import type { ReturnCode } from './wechat-return-codes';

/** A user's information as the WeChat platform gives it, under the platform's own names. */
export class WeixinUserInfoResult extends record({
  subscribe: json,
  openid: id,
  nickname: text,
  sex: json,
  city: text,
  country: text,
  province: text,
  language: text,
  headimgurl: text,
  subscribe_time: json,
  unionid: id,
  remark: text,
  groupid: id,
  tagid_list: plainList<unknown>(),
  errcode: memberOf<typeof ReturnCode>(),
  errorCodeValue: json,
  errmsg: text,
  p2PData: json,
}) {}
