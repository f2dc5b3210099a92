namespace Lantern.Game.BattleUi;

/// <summary>In a guild war the team's players take turns: this shows the drums, or says that a team-mate has them.</summary>
public class BattleKeyInput : UIBasePanel
{
    /// <summary>Brings the waiting notice in when it plays forward.</summary>
    [Bound] public Tween m_Watting = null!;

    public bool isFightingstate = true;

    protected override void RegistEvent() => DispatchMethod.registerEvent(CompetitionEvents.KeyInput, OnFightBegun);

    protected override void RemoveEvent() => DispatchMethod.removeEvent(CompetitionEvents.KeyInput, OnFightBegun);

    protected override void OnFrame()
    {
        var isFighting = RoleManager.Instance.GetAttrValue(PropIDType.PLAYER_IS_GUILD_WAR_FIGHTING) == 1;
        if (GameData.CurrentScene != FightType.Guild || isFighting == isFightingstate) return;
        isFightingstate = isFighting;
        if (isFighting) m_Watting.Back();
        else m_Watting.Forward();
        ShowControls();
    }

    private void OnFightBegun(object? _) => ShowControls();

    private void ShowControls() =>
        DispatchMethod.dispatchEvent(isFightingstate ? StoryEvents.SHOW_CONTRROL_BTN : StoryEvents.HIDE_CONTRROL_BTN);
}
