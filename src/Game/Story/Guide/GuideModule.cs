/*
 * Links the saved places of the tutorial lines to the GuideVo objects that run them. When the
 * player is loaded, SaveGuideData decodes the pushed text and restores each line in it. In the
 * other direction, GuideVo dispatches CS_SaveGuideInfo and KeepGuideData passes it on as a
 * request. On revert the main line is reset but kept, while the others are dropped.
 */
using System.Globalization;

namespace Lantern.Game.Story;

/// <summary>Restores the lines of the tutorial at login, and sends their places to the server.</summary>
public class GuideModule : ModuleBase
{
    public override void addEvents()
    {
        LevelSelectModelVo.IsTaught = levelId => levelId > 0
            && GuideVo.Instance(0) is { IsUseGuide: true, curSystemGuideNode: { } step } && step.levelId == levelId;
        Listen(StoryEvents.SC_PlayerLoaded, SaveGuideData);
        Listen(StoryEvents.CS_SaveGuideInfo, KeepGuideData);
    }

    public override void revert()
    {
        // Iterates over a copy, because the loop removes entries from mInstances.
        foreach (var (id, line) in GuideVo.mInstances.ToArray())
        {
            line.Revert();
            if (id != 0) GuideVo.mInstances.Remove(id);     // the next role may not have this line
        }
        GuideVo.isAllPlaying = false;
    }

    public void InitGuideData(object? value) => GuideVo.Instance(0).SaveGuideData(CommonTool.ToInt32(value), 0);

    public void SaveGuideData(object? push)
    {
        if (push is not (List<object> and [_, string text, ..])) return;
        var tables = CSerialize.Decode(CommonFunction.RemoveTerminate(text)).Values.OfType<Dictionary<object, object>>();
        foreach (var (key, record) in tables.SelectMany(lines => lines))
        {
            if (!int.TryParse($"{key}", out var line) || record is not Dictionary<object, object> place) continue;
            // The step stays a double because its fraction carries the function-open step:
            // 205.0003 means step 205 and function-open step 3.
            var (guide, step) = ((int)Number(place, "1"), Number(place, "2"));
            GameData.isReload |= guide != 0 || step != 0;
            GuideVo.Instance(line).SaveGuideData(guide, step);
            if (Number(place, "3") > 0) GuideVo.Instance(line).Revert();    // declined: the line gives no more lessons
        }
        // Must follow the loop: onCheckLevel returns at once while the main line's system guide is
        // still 0.
        if (RoleManager.Instance.entity != null) GuideVo.Instance(0).onCheckLevel(null);
        DispatchMethod.dispatchEvent(StoryEvents.CS_GetPlayerInfo);
    }

    public void KeepGuideData(object? place) => RoleManager.Request(StoryEvents.CS_SaveGuideInfo, RoleManager.Arguments(place));

    /// <summary>
    /// Compares keys as text, so 1 and "1" both match; a missing or unreadable value gives 0.
    /// </summary>
    private static double Number(Dictionary<object, object> record, string key) =>
        double.TryParse($"{record.FirstOrDefault(entry => $"{entry.Key}" == key).Value}", CultureInfo.InvariantCulture, out var n) ? n : 0;
}
