namespace Lantern.Game.Config;

/// <summary>A chapter of the trial.</summary>
public class TrialChapterDBNode : ChapterDBNode;
