import { Injectable } from '@angular/core';
import {
  type AcceptFriendshipRequestInput,
  type BlockUserInput,
  type CreateFriendshipRequestByUserNameInput,
  type CreateFriendshipRequestInput,
  FriendDto,
  GetUserChatFriendsWithSettingsOutput,
  ListResultDtoOfChatMessageDto,
  type MarkAllUnreadMessagesOfUserAsReadInput,
  type UnblockUserInput,
} from '@api/commerce/chat-records';
import type { Id } from '@api/core/record';
import { body, get, none, post, service } from '@api/core/service';

@Injectable({ providedIn: 'root' })
export class ChatServiceProxy extends service('Chat', {
  getUserChatFriendsWithSettings: get(none, GetUserChatFriendsWithSettingsOutput),
  getUserChatMessages: get(
    (tenantId?: Id, userId?: Id, minMessageId?: Id) => ({
      TenantId: tenantId,
      UserId: userId,
      MinMessageId: minMessageId,
    }),
    ListResultDtoOfChatMessageDto,
  ),
  markAllUnreadMessagesOfUserAsRead: post((input: MarkAllUnreadMessagesOfUserAsReadInput) => body(input)),
}) {}

@Injectable({ providedIn: 'root' })
export class FriendshipServiceProxy extends service('Friendship', {
  createFriendshipRequest: post((input: CreateFriendshipRequestInput) => body(input), FriendDto),
  createFriendshipRequestByUserName: post((input: CreateFriendshipRequestByUserNameInput) => body(input), FriendDto),
  blockUser: post((input: BlockUserInput) => body(input)),
  unblockUser: post((input: UnblockUserInput) => body(input)),
  acceptFriendshipRequest: post((input: AcceptFriendshipRequestInput) => body(input)),
}) {}
