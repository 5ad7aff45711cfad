import { Location } from '@angular/common';
import { computed, Directive, inject, input } from '@angular/core';
import { Router, type Params } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';

/** The way to another page of the client. The router's own link would come with every start, needed or not. */
@Directive({ selector: '[kivLink]', host: { '[attr.href]': 'address()', '(click)': 'follow($event)' } })
export class KivLinkDirective {
  private readonly router = inject(Router);
  private readonly location = inject(Location);
  private readonly navigation = inject(NavController);

  readonly kivLink = input.required<string>();
  readonly queryParams = input<Params>();
  /** At a root the page history starts afresh. */
  readonly direction = input<'forward' | 'root'>('root');
  private readonly target = computed(() =>
    this.router.createUrlTree([this.kivLink()], { queryParams: this.queryParams() }),
  );
  protected readonly address = computed(() =>
    this.location.prepareExternalUrl(this.router.serializeUrl(this.target())),
  );

  protected follow(event: MouseEvent): void {
    if (event.ctrlKey || event.metaKey) return; // into another tab
    event.preventDefault();
    this.navigation.setDirection(this.direction());
    void this.router.navigateByUrl(this.target());
  }
}
