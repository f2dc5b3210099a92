namespace Lantern.Game.Features.Campaign;

/// <summary>What a captain adds to the team: a base for its vocation and quality, and more with every few levels.</summary>
public class CaptainAddition
{
    private const int PlaceOfNoQuality = 5;

    public float BaseValue, lvlValue;

    /// <summary>How many levels bring <see cref="lvlValue"/> once more.</summary>
    public int level;

    public float Value;

    public float GetInfo(int vocationType, int quality, int unitLevel)
    {
        var name = vocationType switch { 1 => "teamattackbuff", 2 => "teamdefensebuff", _ => "teamskillbuff" };
        var numbers = CommonTool.getInfoByString2(ConfigManager.Constant(name));
        var triple = numbers.Chunk(3).ElementAtOrDefault(quality == 0 ? PlaceOfNoQuality : quality - 1);
        if (triple is not [var baseText, var levelText, var stepText]) return Value = 0;
        (BaseValue, level, lvlValue) =
            (CommonTool.getFloatByString(baseText), ColumnText.IntOrZero(levelText), CommonTool.getFloatByString(stepText));
        return Value = BaseValue + lvlValue * (level == 0 ? 0 : unitLevel / level);
    }
}
