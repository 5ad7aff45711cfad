/*
 * Lists drivers in rows that show the name and, where there is one, the mobile number; a tap on a
 * row opens its record. The base class works with the query object, the request in ask and the two
 * loaders for the query drawer and the edit form. The text from lines needs the pre-line style of
 * the span: '111/222' becomes '111/' and '222' with a newline between them, which HTML would
 * otherwise show as a space.
 */
import { Component, inject } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { type DriverListDto, GetDriversInput } from '@api/transport/driver-records';
import { DriverServiceProxy } from '@api/transport/driver-service';
import { KivListPageBase } from '@kiv/list/list-page-base';
import { plainList } from '@kiv/list/plain-list';

/** The drivers of the current branch. */
@Component({
  selector: 'app-driver-list',
  imports: [IonIcon, plainList],
  template: `
    <kiv-list-frame heading="Drivers" [page]="this">
      <kiv-list-row *kivRow="let driver of kivListManger" [text]="driver.driverName" (open)="openRecord(driver)">
        @if (driver.mobilePhone; as number) {
          <span class="kiv-medium"><ion-icon name="call-outline" aria-hidden="true" /> {{ lines(number) }}</span>
        }
      </kiv-list-row>
    </kiv-list-frame>
  `,
  styles: `
    span {
      max-width: 55%;
      font-size: min(1rem, 24px); /* a number stays whole */
      text-align: end;
      white-space: pre-line;
    }
    ion-icon {
      vertical-align: -2px;
    }
  `,
})
export class DriverListPage extends KivListPageBase<DriverListDto, GetDriversInput> {
  private readonly driverServiceProxy = inject(DriverServiceProxy);

  readonly query = new GetDriversInput();
  override readonly rights = 'Pages.Tenant.Drivers';
  /**
   * A dynamic import, so the module of the drawer is requested only when this function is called.
   */
  override readonly drawer = () => import('./driver-query.page').then((m) => m.DriverQueryPage);
  override readonly form = () => import('./create-or-edit-driver.page').then((m) => m.CreateOrEditDriverPage);
  /** Several numbers in one text go onto lines of their own. */
  protected readonly lines = (numbers: string): string => numbers.replace(/[/,;]/g, '$&\n');
  readonly ask = (input: GetDriversInput) => this.driverServiceProxy.getDrivers(input);
}
