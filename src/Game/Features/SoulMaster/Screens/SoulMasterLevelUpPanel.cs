namespace Lantern.Game.Features.SoulMaster;

/// <summary>The old and the new level, and the attributes that grew with it.</summary>
public class SoulMasterLevelUpPanel : GrowthPage
{
    [Bound] public Label labelOldLevel = null!, labelNewLevel = null!;

    /// <summary>The attributes and the points to spend, at two levels of the player.</summary>
    public static IEnumerable<(string Name, float From, float To)> Growth(int oldLevel, int newLevel)
    {
        var config = ConfigManager.Instance;
        var (before, after) = (RowOf(oldLevel), RowOf(newLevel));
        foreach (var kind in SoulMasterVo.AttrPointConfigIds.Select(config.GetPartnerAttrDBNode).OfType<PartnerAttrDBNode>())
            yield return (kind.GetText(kind.attrNameID), before?.GetValue(kind.fieldName) ?? 0, after?.GetValue(kind.fieldName) ?? 0);
        yield return (config.GetText(AttributePointsText), PointsOf(oldLevel), PointsOf(newLevel));

        RoleAttributesDBNode? RowOf(int level) => config.GetRoleAttributesDBNode(SoulMasterVo.AttributeRowId(level));
        int PointsOf(int level) => config.GetSoulMasterLevelDBNode(level)?.attributePoints ?? 0;
    }

    protected override string ClosingEvent => nameof(UIBaseType.TipsLevelUp);

    protected override void OnAwake() => m_UIBaseType = UIBaseType.TipsLevelUp;

    protected override void OnInit()
    {
        var (oldLevel, newLevel) = (SoulMasterLevelUpParam)_data!;
        (labelOldLevel.Text, labelNewLevel.Text) = ($"{oldLevel}", $"{newLevel}");
        foreach (var (name, from, to) in Growth(oldLevel, newLevel)) AddLine(name, from, to);
        Celebrate("level_up_01_001");
    }
}
