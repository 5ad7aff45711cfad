import { Injectable } from '@angular/core';
import {
  type AddNewPageInput,
  AddNewPageOutput,
  type AddWidgetInput,
  Dashboard,
  DashboardOutput,
  type RenamePageInput,
  type SavePageInput,
  Widget,
  WidgetOutput,
} from '@api/commerce/dashboard-records';
import type { Id } from '@api/core/record';
import { body, get, plainResult, post, recordList, remove, service } from '@api/core/service';

@Injectable({ providedIn: 'root' })
export class DashboardCustomizationServiceProxy extends service('DashboardCustomization', {
  getUserDashboard: get(
    (dashboardName?: string, application?: string) => ({ DashboardName: dashboardName, Application: application }),
    Dashboard,
  ),
  savePage: post((input: SavePageInput) => body(input)),
  renamePage: post((input: RenamePageInput) => body(input)),
  addNewPage: post((input: AddNewPageInput) => body(input), AddNewPageOutput),
  deletePage: remove((id?: Id, dashboardName?: string, application?: string) => ({
    Id: id,
    DashboardName: dashboardName,
    Application: application,
  })),
  addWidget: post((input: AddWidgetInput) => body(input), Widget),
  getDashboardDefinition: get(
    (dashboardName?: string, application?: string) => ({ DashboardName: dashboardName, Application: application }),
    DashboardOutput,
  ),
  getAllWidgetDefinitions: get(
    (dashboardName?: string, application?: string) => ({ DashboardName: dashboardName, Application: application }),
    recordList(WidgetOutput),
  ),
  getSettingName: get((application?: string) => ({ application }), plainResult<string>()),
}) {}
