/*
 * Describes the workflow endpoints as tables of operations, from which service() builds injectable
 * proxies whose methods return observables. A call turns its arguments into a query or a body at
 * once and fixes the address; the request itself goes out with each subscription. The answer then
 * passes through a handler that builds records, hands on plain JSON or ignores the body, and a
 * failed answer arrives as an ApiException. Record classes for results are imported as values
 * because their fromJS runs; those for inputs serve only as types.
 */
import { Injectable } from '@angular/core';
import {
  type CreateOrUpdateWFNotificationTemplateDto,
  EditWFNotificationSettingDto,
  EditWFNotificationTemplateDto,
  PagedResultDtoOfWFNotificationTemplateListDto,
  type UpdateWFNotificationSettingDto,
} from '@api/commerce/workflow-notification-records';
import {
  type CreateOrUpdateWFOwnerGroupDto,
  type CreateOrUpdateWFStateDto,
  type CreateOrUpdateWFTransitionDto,
  type CreateOrUpdateWorkFlowDto,
  EditWFOwnerGroupDto,
  EditWFStateDto,
  EditWFTransitionDto,
  EditWorkFlowDto,
  type FindWFOwnerGroupUsersInput,
  PagedResultDtoOfWFOwnerGroupListDto,
  PagedResultDtoOfWFOwnerGroupUserListDto,
  PagedResultDtoOfWFStateListDto,
  PagedResultDtoOfWFTransitionListDto,
  PagedResultDtoOfWorkFlowListDto,
  type UsersToWFOwnerGroupInput,
  WFOwnerGroupListDto,
  WFOwnerGroupUserListDto,
  WFStateListDto,
  WFStatePropertyListDto,
} from '@api/commerce/workflow-records';
import type { Id } from '@api/core/record';
import {
  body,
  get,
  none,
  plainListResult,
  plainResult,
  post,
  put,
  recordList,
  remove,
  service,
} from '@api/core/service';

/**
 * Renaming a method changes its URL: getWorkFlows('name', 10, 20) asks for
 * /api/services/app/WorkFlow/GetWorkFlows?Sorting=name&MaxResultCount=10&SkipCount=20. An
 * undefined argument is left out of the query, but null throws during the call, before there is an
 * observable to subscribe to.
 */
@Injectable({ providedIn: 'root' })
export class WorkFlowServiceProxy extends service('WorkFlow', {
  getWorkFlows: get(
    (sorting?: string, maxResultCount?: number, skipCount?: number) => ({
      Sorting: sorting,
      MaxResultCount: maxResultCount,
      SkipCount: skipCount,
    }),
    PagedResultDtoOfWorkFlowListDto,
  ),
  getObjectFullyQualifiedNames: get(none, plainListResult<string>()),
  getAppServiceFullyQualifiedNames: get(none, plainListResult<string>()),
  getWorkFlowForEdit: get((id?: Id) => ({ Id: id }), EditWorkFlowDto),
  createOrUpdateWorkFlow: post((input: CreateOrUpdateWorkFlowDto) => body(input), plainResult<unknown>()),
  deleteWorkFlow: remove((id?: Id) => ({ id })),
}) {}

/**
 * The keys go into the URL exactly as spelled, so WorkFlowId in the paged query and workFlowId in
 * the complete one are not interchangeable by the client. The complete lists are null when the
 * answer is no array, whereas an empty answer to the paged query still gives a page record, with
 * its items undefined. Both ids of getWFStateProperties have the same type, so the compiler won't
 * notice them swapped.
 */
@Injectable({ providedIn: 'root' })
export class WFStateServiceProxy extends service('WFState', {
  getWFStates: get(
    (workFlowId?: Id, sorting?: string, maxResultCount?: number, skipCount?: number) => ({
      WorkFlowId: workFlowId,
      Sorting: sorting,
      MaxResultCount: maxResultCount,
      SkipCount: skipCount,
    }),
    PagedResultDtoOfWFStateListDto,
  ),
  getAllWFStates: get((workFlowId?: Id, sorting?: string) => ({ workFlowId, sorting }), recordList(WFStateListDto)),
  getWFStateProperties: get(
    (workFlowId?: Id, wFStateId?: Id) => ({ workFlowId, wFStateId }),
    recordList(WFStatePropertyListDto),
  ),
  getWFStateForEdit: get((id?: Id) => ({ Id: id }), EditWFStateDto),
  createOrUpdateWFState: post((input: CreateOrUpdateWFStateDto) => body(input), plainResult<unknown>()),
  deleteWFState: remove((id?: Id) => ({ id })),
}) {}

/**
 * Saving a transition declares no result, unlike saving a workflow or a state: the request has no
 * Accept header, the answer's body is ignored and subscribers get null. The name lists are copied
 * from the answer, or null when it is no array.
 */
@Injectable({ providedIn: 'root' })
export class WFTransitionServiceProxy extends service('WFTransition', {
  getWFTransitions: get(
    (workFlowId?: Id, sorting?: string, maxResultCount?: number, skipCount?: number) => ({
      WorkFlowId: workFlowId,
      Sorting: sorting,
      MaxResultCount: maxResultCount,
      SkipCount: skipCount,
    }),
    PagedResultDtoOfWFTransitionListDto,
  ),
  getPostTransitionMethodNames: get((workFlowId?: Id) => ({ workFlowId }), plainListResult<string>()),
  getTransitionConditionPropertyNames: get((workFlowId?: Id) => ({ workFlowId }), plainListResult<string>()),
  getWFTransitionForEdit: get((id?: Id) => ({ Id: id }), EditWFTransitionDto),
  createOrUpdateWFTransition: post((input: CreateOrUpdateWFTransitionDto) => body(input)),
  deleteWFTransition: remove((id?: Id) => ({ id })),
}) {}

/**
 * Members are removed one at a time through the query, the user's id first:
 * removeUserFromWFOwnerGroup(7, 3) sends UserId=7&WFOwnerGroupId=3. They are added several at once
 * through a body. The group's members and the users found for it come back as the same page type,
 * though findUsers posts its paging and filter while getWFOwnerGroupUsers puts its paging into the
 * query.
 */
@Injectable({ providedIn: 'root' })
export class WFOwnerGroupServiceProxy extends service('WFOwnerGroup', {
  getWFOwnerGroups: get(
    (workFlowId?: Id, sorting?: string, maxResultCount?: number, skipCount?: number) => ({
      WorkFlowId: workFlowId,
      Sorting: sorting,
      MaxResultCount: maxResultCount,
      SkipCount: skipCount,
    }),
    PagedResultDtoOfWFOwnerGroupListDto,
  ),
  getAllWFOwnerGroups: get(
    (workFlowId?: Id, sorting?: string) => ({ workFlowId, sorting }),
    recordList(WFOwnerGroupListDto),
  ),
  getWFOwnerGroupForEdit: get((id?: Id) => ({ Id: id }), EditWFOwnerGroupDto),
  createOrUpdateWFOwnerGroup: post((input: CreateOrUpdateWFOwnerGroupDto) => body(input), plainResult<unknown>()),
  deleteWFOwnerGroup: remove((id?: Id) => ({ id })),
  getWFOwnerGroupUsers: get(
    (wFOwnerGroupId?: Id, sorting?: string, maxResultCount?: number, skipCount?: number) => ({
      WFOwnerGroupId: wFOwnerGroupId,
      Sorting: sorting,
      MaxResultCount: maxResultCount,
      SkipCount: skipCount,
    }),
    PagedResultDtoOfWFOwnerGroupUserListDto,
  ),
  getWFOwnerGroupAllUsers: get(
    (wFOwnerGroupId?: Id, sorting?: string) => ({ wFOwnerGroupId, sorting }),
    recordList(WFOwnerGroupUserListDto),
  ),
  removeUserFromWFOwnerGroup: remove((userId?: Id, wFOwnerGroupId?: Id) => ({
    UserId: userId,
    WFOwnerGroupId: wFOwnerGroupId,
  })),
  addUsersToWFOwnerGroup: post((input: UsersToWFOwnerGroupInput) => body(input)),
  findUsers: post((input: FindWFOwnerGroupUsersInput) => body(input), PagedResultDtoOfWFOwnerGroupUserListDto),
}) {}

/**
 * Neither operation takes an id in the query. The update emits null after a 200 or 204 answer, so
 * fresh values have to be fetched again.
 */
@Injectable({ providedIn: 'root' })
export class WFNotificationSettingServiceProxy extends service('WFNotificationSetting', {
  getWFNotificationSettingForEdit: get(none, EditWFNotificationSettingDto),
  updateWFNotificationSetting: put((input: UpdateWFNotificationSettingDto) => body(input)),
}) {}

/**
 * Without an id, getWFNotificationTemplateForEdit sends no query at all. Saving hands on the
 * parsed answer as unknown, null when the body was empty, so a caller must check it before use.
 */
@Injectable({ providedIn: 'root' })
export class WFNotificationTemplateServiceProxy extends service('WFNotificationTemplate', {
  getWFNotificationTemplates: get(
    (sorting?: string, maxResultCount?: number, skipCount?: number) => ({
      Sorting: sorting,
      MaxResultCount: maxResultCount,
      SkipCount: skipCount,
    }),
    PagedResultDtoOfWFNotificationTemplateListDto,
  ),
  getWFNotificationTemplateForEdit: get((id?: Id) => ({ Id: id }), EditWFNotificationTemplateDto),
  createOrUpdateWFNotificationTemplate: post(
    (input: CreateOrUpdateWFNotificationTemplateDto) => body(input),
    plainResult<unknown>(),
  ),
  deleteWFNotificationTemplate: remove((id?: Id) => ({ id })),
}) {}
