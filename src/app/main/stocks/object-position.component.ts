/*
 * Shows the positions of one cargo line of a bill, grouped by report time, and lets the user
 * change to another line. `ngOnInit()` loads the lines and the positions of the first; `pick()`
 * offers the lines and hands the choice to `follow()`. Both ways go through `read()`. The signals
 * `cargo` and `groups` belong together: whoever changes the line must also replace its groups.
 */
import { Component, computed, inject, input, signal, type OnInit } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import type { Id } from '@api/core/record';
import { ObjectTypeEnum } from '@api/finance/enums';
import { GetObjectPositionsInput } from '@api/transport/object-position-query';
import type { ObjectPositionListDto } from '@api/transport/object-position-records';
import { ObjectPositionServiceProxy } from '@api/transport/object-position-service';
import { GetCargoesInput } from '@api/waybills/cargo-query';
import type { CargoListDto } from '@api/waybills/cargo-records';
import { CargoServiceProxy } from '@api/waybills/cargo-service';
import { weightText } from '@freight/weight';
import { KivNoDataComponent } from '@kiv/controls/no-data.component';
import { pageControls } from '@kiv/controls/page';
import { KivPickRowComponent } from '@kiv/form/fields/pick-row.component';
import { formatTime } from '@kiv/format/time';
import { KivModalHeaderComponent } from '@kiv/modal/modal-header.component';
import { KivModalPageBase } from '@kiv/page/modal-page-base';
import { preventRepeatedTaps } from '@kiv/page/tap-guard';
import { inZone, now } from '@platform/date';
import { groupByTime, type PositionGroup } from './positions';

/**
 * Both requests ask for one page from the first row on; with more than 999 rows the rest isn't
 * asked for.
 */
const everything = { skipCount: 0, maxResultCount: 999 };

/** Where the cargo of a bill has been, line by line, the present place first. */
@Component({
  selector: 'app-object-position',
  host: { class: 'ion-page' },
  imports: [pageControls, KivModalHeaderComponent, KivNoDataComponent, KivPickRowComponent],
  templateUrl: './object-position.component.html',
  styleUrl: './object-position.component.css',
})
export class ObjectPositionComponent extends KivModalPageBase implements OnInit {
  private readonly cargoServiceProxy = inject(CargoServiceProxy);
  private readonly objectPositionServiceProxy = inject(ObjectPositionServiceProxy);
  private readonly weightUnit = weightText(this.tenantSettings);

  readonly billId = input<Id>();
  readonly cargoes = signal<CargoListDto[]>([]);
  /**
   * Has to be an object out of `cargoes()`, because `pick()` and `follow()` compare by identity
   * and not by id.
   */
  readonly cargo = signal<CargoListDto | undefined>(undefined);
  /** Null when they couldn't be read. */
  readonly groups = signal<PositionGroup[] | null | undefined>(undefined);

  protected readonly picker = computed(() => ({ title: '货物', disabled: !this.cargoes().length }));
  protected readonly formatTime = formatTime;

  /**
   * Without a bill nothing is asked for, and the page stays open with no lines.
   */
  async ngOnInit(): Promise<void> {
    const billId = this.billId();
    if (billId === undefined) return;
    const found = await this.opening(async () => {
      const input = new GetCargoesInput({ branchId: this.kivBranch.current?.id, billId, ...everything });
      const answer = await firstValueFrom(this.cargoServiceProxy.getCargoes(input));
      this.cargoes.set(answer?.items ?? []);
      const [first] = this.cargoes();
      this.cargo.set(first);
      // An empty answer leaves `first` undefined, so no positions are requested and the callback
      // returns 0.
      if (first) this.groups.set(await this.read(first));
      return this.cargoes().length;
    });
    // Only an exact 0 means that the bill has no cargo, and only then does the page warn and
    // close. Undefined must not count as 0, so a truthiness test would be wrong here.
    if (found !== 0) return;
    await this.alert.warn('没有货物信息');
    await this.close();
  }

  @preventRepeatedTaps()
  async pick(): Promise<void> {
    const isShown = (cargo: CargoListDto): boolean => cargo === this.cargo();
    const cargo = await this.alert.pick('货物', this.cargoes(), ({ cargoName }) => cargoName, isShown);
    if (cargo) await this.follow(cargo);
  }

  /** The places of another line never stand under this one, whatever comes late or fails. */
  async follow(cargo: CargoListDto): Promise<void> {
    this.cargo.set(cargo);
    // Clears the old groups before the request starts, or they would stand under the new line
    // while it loads.
    this.groups.set(undefined);
    // A rejection becomes undefined here, and the next line turns that into null, the mark for a
    // failed read.
    const answer = await this.loading.reading(() => this.read(cargo)).catch(() => undefined);
    // If A is picked, then B, and A's answer comes last, `cargo()` is already B and the answer is
    // dropped.
    if (this.cargo() === cargo) this.groups.set(answer?.result ?? null);
  }

  /**
   * The time range runs from the start of the day on which the line was created to the end of
   * today. A line created at 14:20 is thus asked for from 00:00 of that day in the zone of
   * `inZone`; without a creation time there is no lower bound.
   */
  private async read({ id, creationTime }: CargoListDto): Promise<PositionGroup[]> {
    const input = new GetObjectPositionsInput({
      objectType: ObjectTypeEnum.Cargo,
      objectId: id,
      moveInTimeFrom: creationTime && inZone(creationTime).startOf('day'),
      moveInTimeTo: now().endOf('day'),
      ...everything,
    });
    const answer = await firstValueFrom(this.objectPositionServiceProxy.getAllObjectPositions(input));
    return groupByTime(answer?.items ?? []);
  }

  /**
   * Figures that are 0 or missing drop out: 3 packages, net weight 0 and volume 2 give '件数:3件
   * 体积:2方'. The filter is needed because `0 && …` yields 0, which `join` would print.
   */
  protected figuresOf({ numberOfPackage, netWeight, grossWeight, volume }: ObjectPositionListDto): string {
    const figures = [
      numberOfPackage && `件数:${numberOfPackage}件`,
      netWeight && `净重:${netWeight}${this.weightUnit}`,
      grossWeight && `毛重:${grossWeight}${this.weightUnit}`,
      volume && `体积:${volume}方`,
    ];
    return figures.filter(Boolean).join(' ');
  }
}
