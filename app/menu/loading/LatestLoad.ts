/**
 * The loads whose menus take the same place. One of another menu overtakes those before it, so the
 * menu that was asked for last stays, however late the others end.
 */
export class LatestLoad {
  private newest = { menu: '', running: 0 };

  /** Whether nothing is on its way that a load of the app's own accord could overtake. */
  isIdle(): boolean {
    return this.newest.running === 0;
  }

  async run(
    menu: string,
    load: (isOvertaken: () => boolean) => Promise<boolean>,
  ): Promise<boolean> {
    if (menu !== this.newest.menu) this.newest = { menu, running: 0 };
    const own = this.newest;
    own.running++;
    try {
      return await load(() => own !== this.newest);
    } finally {
      own.running--;
    }
  }
}
