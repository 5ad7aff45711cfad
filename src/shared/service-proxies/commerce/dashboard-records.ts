import { id, listOf, number, record, text } from '@api/core/record';

/** A widget placed on a page. */
export class Widget extends record({
  widgetId: id,
  height: number,
  width: number,
  positionX: number,
  positionY: number,
}) {}

export class Page extends record({ id, name: text, widgets: listOf(() => Widget) }) {}
export class Dashboard extends record({ dashboardName: text, pages: listOf(() => Page) }) {}
export class SavePageInput extends record({ dashboardName: text, application: text, pages: listOf(() => Page) }) {}
export class RenamePageInput extends record({ dashboardName: text, id, name: text, application: text }) {}
export class AddNewPageInput extends record({ dashboardName: text, name: text, application: text }) {}
export class AddNewPageOutput extends record({ pageId: id }) {}

export class AddWidgetInput extends record({
  widgetId: id,
  pageId: id,
  dashboardName: text,
  width: number,
  height: number,
  application: text,
}) {}

export class WidgetFilterOutput extends record({ id, name: text }) {}

/** A widget that a dashboard offers. */
export class WidgetOutput extends record({
  id,
  name: text,
  description: text,
  filters: listOf(() => WidgetFilterOutput),
}) {}

export class DashboardOutput extends record({ name: text, widgets: listOf(() => WidgetOutput) }) {}
