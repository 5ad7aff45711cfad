/*
 * Lists appointment orders, which can be searched and opened here but not added. The class hands
 * its base a query object, `ask` to fetch orders with it, and loaders for the search drawer and
 * the record screen. The template draws a row for each order in `kivListManger`, and opening a row
 * passes its order to the inherited `openRecord`.
 */
import { Component, inject } from '@angular/core';
import { GetAppointmentOrdersInput } from '@api/trade/appointment-order-query';
import type { AppointmentOrderListDto } from '@api/trade/appointment-order-records';
import { AppointmentOrderServiceProxy } from '@api/trade/appointment-order-service';
import { wayOf } from '@freight/way';
import { KivListPageBase } from '@kiv/list/list-page-base';
import { plainList } from '@kiv/list/plain-list';

/** What customers have ordered in advance, at whichever branch. */
@Component({
  selector: 'app-appointment-order-list',
  imports: [plainList],
  template: `
    <kiv-list-frame heading="AppointmentOrders" [page]="this">
      <kiv-list-row
        *kivRow="let order of kivListManger"
        [text]="order.cargoName"
        [note]="way(order.senderName, order.receiverName)"
        (open)="openRecord(order)"
      />
    </kiv-list-frame>
  `,
})
export class AppointmentOrderListPage extends KivListPageBase<AppointmentOrderListDto, GetAppointmentOrdersInput> {
  private readonly appointmentOrderServiceProxy = inject(AppointmentOrderServiceProxy);
  /**
   * A template reaches members of its class, not imports of the file, so the function needs this
   * field.
   */
  protected readonly way = wayOf;

  readonly query = new GetAppointmentOrdersInput();
  override readonly rights = 'Pages.Tenant.AppointmentOrders';
  protected override readonly period = 'creationTime';
  protected override readonly isOfBranch = false;
  /**
   * The dynamic imports keep the code of both screens out of this file's static imports; it is
   * requested when the function is called.
   */
  override readonly drawer = () => import('./appointment-order-query.page').then((m) => m.AppointmentOrderQueryPage);
  override readonly form = () => import('./appointment-order-detail.page').then((m) => m.AppointmentOrderDetailPage);
  readonly ask = (input: GetAppointmentOrdersInput) => this.appointmentOrderServiceProxy.getAppointmentOrders(input);

  /** Only customers order. */
  override get canAdd(): boolean {
    return false;
  }
}
