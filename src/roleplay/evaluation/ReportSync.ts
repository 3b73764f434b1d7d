import { Store } from '@/base/Store';
import type { PendingEvaluationReport, PendingReports } from './PendingReports';

interface SyncView {
  /** The account doesn't hold it yet. */
  report?: PendingEvaluationReport;
  isSyncing: boolean;
}

/** Sends a report that the phone still keeps, for as long as its student looks at it. */
export class ReportSync extends Store<SyncView> {
  private owner;
  private isShown = false;
  private isRunning = false;

  constructor(
    private reports: PendingReports,
    /** The account holds a newer rating. */
    private onOutdated: () => unknown,
  ) {
    super({ isSyncing: false });
    this.owner = reports.evaluationOwner();
  }

  /** Returns how to leave. */
  open = () => {
    this.isShown = true;
    void this.retry();
    return () => {
      this.isShown = false;
    };
  };

  retry = async () => {
    const { owner, reports } = this;
    if (!owner || this.isRunning || !this.isActive()) return;
    this.isRunning = true;
    const report = (await reports.loadPendingEvaluationReport(owner)) ?? undefined;
    if (this.isActive()) {
      this.set({ report, isSyncing: !!report });
      const outcome = report && (await reports.syncEvaluationReport(report));
      const isDone = outcome === 'saved' || outcome === 'outdated';
      if (this.isActive()) this.set({ report: isDone ? undefined : report, isSyncing: false });
      if (this.isActive() && outcome === 'outdated') void this.onOutdated();
    }
    this.isRunning = false;
  };

  private isActive = () =>
    this.isShown && this.owner !== null && this.reports.isEvaluationOwnerActive(this.owner);
}
