namespace Lantern.Game.BattleUi;

// How skills, and the units that they summon, are shown.
public static partial class BattleViewUtility
{
    private const int SummonFactorNamesText = 10000010, SecondsText = 10000100;

    public static void LoadSkillFrame(int skillType, Picture? frame)
    {
        frame?.Name = SkillIcon.FrameOf(skillType);
        frame?.NativeSize();
    }

    public static void OnClickBattleSkillIcon(SoulMasterSkillInfo slot)
    {
        if (SkillSystem.getInstance.getSkillDBNodeBySkillId(slot.GetSkillId()) is { } skill) BattlePreSkillUI.Open(skill);
    }

    /// <summary>A summon's three factors, its time to return and its cost in life, each followed by a comma; null for no summon.</summary>
    public static string? GetSummonDisplayProperties(SkillDBNode? skill)
    {
        var config = ConfigManager.Instance;
        if (SummonOf(skill) is not var (unit, level)
            || config.GetRoleAttributesDBNode(unit.attrConfigID * 1000 + level) is not { } row) return null;
        return $"{Text(row.AtFactor)},{Text(row.HpFactor)},{Text(row.DfFactor)},{row.ResTime}{row.GetText(SecondsText)},"
            + $"{Text(row.SummonDeadDeductHp * 100)}%,";

        static string Text(float value) => value == 0 ? "0" : $"{value:f2}";
    }

    public static string NameOfSummon(SkillDBNode skill) => SummonOf(skill) is var (unit, _) ? unit.GetText(unit.nameID) : "";

    /// <summary>Makes a row for each property of the skill's summon.</summary>
    public static bool CreatSummonPropertyItems(int skillID, Node parent)
    {
        if (GetSummonDisplayProperties(SkillSystem.getInstance.getSkillDBNodeBySkillId(skillID)) is not { } text) return false;
        foreach (var (index, value) in text.Split(',', StringSplitOptions.RemoveEmptyEntries).Index())
            AttributeItem.Make(parent, parent.GetText(SummonFactorNamesText, index), value);
        return true;
    }

    private static (MonsterDBNode Unit, int Level)? SummonOf(SkillDBNode? skill) =>
        ColumnText.Ints(skill?.summonsID ?? "", "|") is [var id, var level] && ConfigManager.Instance.GetMonsterDBNode(id) is { } unit
            ? (unit, level)
            : null;
}
