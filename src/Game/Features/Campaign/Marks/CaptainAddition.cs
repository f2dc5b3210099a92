namespace Lantern.Game.Features.Campaign;

/// <summary>What a captain adds to the team, by its vocation, quality and level.</summary>
public static class CaptainAddition
{
    private const int PlaceOfNoQuality = 5;

    public static float GetInfo(int vocationType, int quality, int level)
    {
        var name = vocationType switch { 1 => "teamattackbuff", 2 => "teamdefensebuff", _ => "teamskillbuff" };
        var numbers = CommonTool.getInfoByString2(ConfigManager.Instance.GetConfigureNodeByName(name)?.parameter ?? "");
        var triple = numbers.Chunk(3).ElementAtOrDefault(quality == 0 ? PlaceOfNoQuality : quality - 1);
        if (triple is not [var baseValue, var levelsPerStep, var stepValue]) return 0;
        var steps = ColumnText.IntOrZero(levelsPerStep) is var every and not 0 ? level / every : 0;
        return CommonTool.getFloatByString(baseValue) + CommonTool.getFloatByString(stepValue) * steps;
    }
}
