namespace Lantern.Game.Story;

/// <summary>The guides that run once for each role.</summary>
public static class GuideIds
{
    private const string GuideIdsKey = "guideIDs";

    /// <summary>Their first steps, by <see cref="GuideOccasion"/>; −1 for one that has run.</summary>
    [Lasts(One.Login)] public static int[] guideIDs = [];

    public static int getGuideIDs(int idx)
    {
        if (guideIDs.Length == 0)
        {
            var saved = LocalDateManager.GetStringById(GuideIdsKey, "");
            guideIDs = [.. ColumnText.Ints(saved != "" ? saved : ConfigManager.Constant(GuideIdsKey), ",")];
        }
        return idx >= 0 && idx < guideIDs.Length ? guideIDs[idx] : -1;
    }

    public static void setGuideIDs(int idx, int value)
    {
        if (getGuideIDs(idx) == value || idx < 0 || idx >= guideIDs.Length) return;
        guideIDs[idx] = value;
        LocalDateManager.SetStringById(GuideIdsKey, string.Join(',', guideIDs));
    }
}
