namespace Lantern.Game.Features.SoulMaster;

/// <summary>The old and the new level, and the attributes that grew with it.</summary>
public class SoulMasterLevelUpPanel : GrowthPage
{
    [Bound] public Label labelOldLevel = null!, labelNewLevel = null!;

    protected override string ClosingEvent => nameof(UIBaseType.TipsLevelUp);

    protected override void OnAwake() => m_UIBaseType = UIBaseType.TipsLevelUp;

    protected override void OnInit()
    {
        var (oldLevel, newLevel) = (SoulMasterLevelUpParam)_data!;
        var config = ConfigManager.Instance;
        (labelOldLevel.Text, labelNewLevel.Text) = ($"{oldLevel}", $"{newLevel}");
        if (RowOf(oldLevel) is { } before && RowOf(newLevel) is { } after)
        {
            foreach (var kind in SoulMasterVo.AttrPointConfigIds.Select(config.GetPartnerAttrDBNode).OfType<PartnerAttrDBNode>())
                AddLine(this.GetText(kind.attrNameID), before.GetValue(kind.fieldName) ?? 0, after.GetValue(kind.fieldName) ?? 0);
        }
        AddLine(this.GetText(AttributePointsText), PointsOf(oldLevel), PointsOf(newLevel));
        Celebrate("level_up_01_001");

        RoleAttributesDBNode? RowOf(int level) => config.GetRoleAttributesDBNode(SoulMasterVo.AttributeRowId(level));
        int PointsOf(int level) => config.GetSoulMasterLevelDBNode(level)?.attributePoints ?? 0;
    }
}
