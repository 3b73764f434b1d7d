/** Sends a pupil without a grade to the grade page: once in a run of the app, and only from the Discover tab. */
export class GradePrompt {
  private prompted = new Set<string>();

  canPromptOnRoute = (route?: string): boolean => route === '/discover';

  /** Whether the action ran. */
  promptGradeSetOnce = (studentId: number, route: string | undefined, action: () => void): boolean => {
    if (this.prompted.has(String(studentId)) || !this.canPromptOnRoute(route)) return false;
    this.markGradePrompted(studentId);
    action();
    return true;
  };

  /** Also for a pupil who has seen the grade page by another way. */
  markGradePrompted = (studentId: number): void => {
    this.prompted.add(String(studentId));
  };
}

export const gradePrompt = new GradePrompt();
