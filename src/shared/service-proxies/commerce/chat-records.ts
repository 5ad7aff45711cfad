import type { ChatMessageReadState, ChatSide, FriendshipState } from '@api/commerce/enums';
import { dateTime, flag, id, listOf, listResult, memberOf, number, record, text } from '@api/core/record';

export class FriendDto extends record({
  friendUserId: id,
  friendTenantId: id,
  friendUserName: text,
  friendTenancyName: text,
  friendProfilePictureId: id,
  unreadMessageCount: number,
  isOnline: flag,
  state: memberOf<typeof FriendshipState>(),
}) {}

export class GetUserChatFriendsWithSettingsOutput extends record({
  serverTime: dateTime,
  friends: listOf(() => FriendDto),
}) {}

/** A message as it stands on the side of `userId`. */
export class ChatMessageDto extends record({
  userId: id,
  tenantId: id,
  targetUserId: id,
  targetTenantId: id,
  side: memberOf<typeof ChatSide>(),
  readState: memberOf<typeof ChatMessageReadState>(),
  receiverReadState: memberOf<typeof ChatMessageReadState>(),
  message: text,
  creationTime: dateTime,
  sharedMessageId: id,
  id,
}) {}
export class ListResultDtoOfChatMessageDto extends listResult(() => ChatMessageDto) {}

export class MarkAllUnreadMessagesOfUserAsReadInput extends record({ tenantId: id, userId: id }) {}
export class CreateFriendshipRequestInput extends record({ userId: id, tenantId: id }) {}
export class CreateFriendshipRequestByUserNameInput extends record({ tenancyName: text, userName: text }) {}
export class BlockUserInput extends record({ userId: id, tenantId: id }) {}
export class UnblockUserInput extends record({ userId: id, tenantId: id }) {}
export class AcceptFriendshipRequestInput extends record({ userId: id, tenantId: id }) {}
