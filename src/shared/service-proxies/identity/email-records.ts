/*
 * Describes a complete mail message as a tree of records with MailMessage at its root. Addresses,
 * encodings and content parts are records of their own, reached through arrow functions that look
 * a class up only when called. The enums are imported as types, so these records need no enum
 * object at run time.
 */
import { dateTime, flag, id, listOf, memberOf, nested, number, plainList, record, text } from '@api/core/record';
import type { DeliveryNotificationOptions, MailPriority, TransferEncoding } from './enums';

export class MailAddress extends record({ displayName: text, user: text, host: text, address: text }) {}

/**
 * The two fallbacks have the same single field but stay separate classes, because Encoding names
 * one for each direction.
 */
export class EncoderFallback extends record({ maxCharCount: number }) {}
export class DecoderFallback extends record({ maxCharCount: number }) {}

export class Encoding extends record({
  bodyName: text,
  encodingName: text,
  headerName: text,
  webName: text,
  windowsCodePage: number,
  isBrowserDisplay: flag,
  isBrowserSave: flag,
  isMailNewsDisplay: flag,
  isMailNewsSave: flag,
  isSingleByte: flag,
  encoderFallback: nested(() => EncoderFallback),
  decoderFallback: nested(() => DecoderFallback),
  isReadOnly: flag,
  codePage: number,
}) {}

/** Describes a stream; its content doesn't travel. */
export class Stream extends record({
  canRead: flag,
  canSeek: flag,
  canTimeout: flag,
  canWrite: flag,
  length: number,
  position: number,
  readTimeout: number,
  writeTimeout: number,
}) {}

/**
 * The parameters are typed as unknown, so a reader has to narrow each element before using it.
 */
export class ContentType extends record({
  boundary: text,
  charSet: text,
  mediaType: text,
  name: text,
  parameters: plainList<unknown>(),
}) {}

export class ContentDisposition extends record({
  dispositionType: text,
  parameters: plainList<unknown>(),
  fileName: text,
  creationDate: dateTime,
  modificationDate: dateTime,
  inline: flag,
  readDate: dateTime,
  size: number,
}) {}

/**
 * These four fields are spread into Attachment, LinkedResource and AlternateView, so a change here
 * alters all three shapes.
 */
const contentFields = {
  contentStream: nested(() => Stream),
  contentId: id,
  contentType: nested(() => ContentType),
  transferEncoding: memberOf<typeof TransferEncoding>(),
};

/**
 * The shared fields are spread last, so one of them would replace a field of the same name
 * declared above it.
 */
export class Attachment extends record({
  name: text,
  nameEncoding: nested(() => Encoding),
  contentDisposition: nested(() => ContentDisposition),
  ...contentFields,
}) {}

export class LinkedResource extends record({ contentLink: text, ...contentFields }) {}

/** Another form of the message's body. */
export class AlternateView extends record({
  linkedResources: listOf(() => LinkedResource),
  baseUri: text,
  ...contentFields,
}) {}

/**
 * Reply addresses have two fields of different shape: replyTo holds one address and replyToList
 * holds a list. Subject, headers and body each have their own encoding, so setting one leaves the
 * others as they are.
 */
export class MailMessage extends record({
  from: nested(() => MailAddress),
  sender: nested(() => MailAddress),
  replyTo: nested(() => MailAddress),
  replyToList: listOf(() => MailAddress),
  to: listOf(() => MailAddress),
  bcc: listOf(() => MailAddress),
  cc: listOf(() => MailAddress),
  priority: memberOf<typeof MailPriority>(),
  deliveryNotificationOptions: memberOf<typeof DeliveryNotificationOptions>(),
  subject: text,
  subjectEncoding: nested(() => Encoding),
  headers: plainList<unknown>(),
  headersEncoding: nested(() => Encoding),
  body: text,
  bodyEncoding: nested(() => Encoding),
  bodyTransferEncoding: memberOf<typeof TransferEncoding>(),
  isBodyHtml: flag,
  attachments: listOf(() => Attachment),
  alternateViews: listOf(() => AlternateView),
}) {}
