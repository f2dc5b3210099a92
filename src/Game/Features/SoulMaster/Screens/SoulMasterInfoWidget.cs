/*
 * Keeps the player's summary current by redrawing all of it whenever one of the events in Changes
 * is raised, and each time it is shown. Values are read afresh from SoulMasterVo and RoleManager,
 * so the event's argument is ignored.
 */
namespace Lantern.Game.Features.SoulMaster;

/// <summary>The player's name, portrait, level, experience and money. Its template may leave out any of them.</summary>
public class SoulMasterInfoWidget : Component
{
    private const int ToNextLevelText = 11000076;

    private static readonly string[] Changes =
    [
        SoulMasterEvents.CC_LEVEL_UP, SoulMasterEvents.CC_PLAYER_EXP_CHANGED, PropIDType.ROLE_LEVEL,
        PropIDType.PLAYER_GOLD, PropIDType.PLAYER_MONEY, StoryEvents.Loading_Finish,
    ];

    [Bound] public Label? labelName, labelLevel, labelLevelUpExpTips, labelCoin, labelDiamond;
    [Bound] public Picture? textureIcon;
    [Bound] public Slider? spriteExp;

    [Op]
    public void OnClickLevel() =>
        UIManager.Instance.OpenPanel(UIConfig.SoulMasterLevelTipsPanel, (spriteExp?.Node ?? Node).WorldPosition);

    protected override void OnMade()
    {
        foreach (var change in Changes) DispatchMethod.registerEvent(change, Refresh);
    }

    protected override void OnShown() => Refresh(null);

    private void Refresh(object? _)
    {
        var (master, role) = (SoulMasterVo.Instance, RoleManager.Instance);
        var needed = master.LevelUpExp;
        labelName?.Text = role.GetName();
        labelLevel?.Text = $"Lv{master.level}";
        labelLevelUpExpTips?.Text =
            needed == null ? "" : this.GetText(ToNextLevelText, 0, CommonFunction.ChangeNumber(needed.Value - master.exp));
        // Without a next level the bar is full and the text above empty. Otherwise 50 of 200 gives
        // 0.25, and the lower bound of 1 prevents a division by 0.
        spriteExp?.Value = needed == null ? 1 : (float)master.exp / Math.Max(needed.Value, 1);
        if (SoulMasterView.RaceRow is { } race) textureIcon?.Name = race.icon;
        labelCoin?.Text = CommonFunction.ChangeNumber(role.GetGold());
        labelDiamond?.Text = CommonFunction.ChangeNumber(role.GetMoney());
    }
}
