/*
 * Takes both levels from its data and lists what Growth reports between them. AddLine leaves out
 * values that stayed equal, and Celebrate comes last because it animates the lines already in the
 * grid.
 */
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
        (labelOldLevel.Text, labelNewLevel.Text) = ($"{oldLevel}", $"{newLevel}");
        foreach (var (name, from, to) in SoulMasterVo.Instance.Growth(oldLevel, newLevel)) AddLine(name, from, to);
        Celebrate("level_up_01_001");
    }
}
