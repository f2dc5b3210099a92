namespace Lantern.Game.Features.Guild;

/// <summary>
/// The tab of the war: the seats of the player's team or, without a team, the player's own figures. Beside them, the board and the chat.
/// </summary>
public class FamilyWarPage : UIBasePanel
{
    [Bound] public FamilyWarWairing m_familyWarWairing = null!;
    [Bound] public FamilyWarFight m_FamilyWarFight = null!;

    /// <summary>The banner of the player's guild.</summary>
    [Bound] public Picture m_guildCloth = null!, m_guildIcon = null!;
    [Bound] public Label m_guildName = null!;

    private static FamilyVo Store => FamilyVo.Instance;

    [Op] public void OnHistory() => GuildScreens.Open<FamilyHistoryPage>();
    [Op] public void OnRanking() => RankingPanel.Open(RankingPanel.GuildGroup);
    [Op] public void AdjustArray() => ModulesManager.Instance.OpenPanel(ArmyEvents.Add_BattleQueueModel);
    [Op] public void OnBntCreateTip() => GuildScreens.Open<FamilyWarTips>();

    /// <summary>The rewards are asked for once in each language.</summary>
    [Op]
    public void OnRewards()
    {
        if (Store.GetGuildReward() is { Table.Count: 0 } or { IsInThisLanguage: false })
            GuildScreens.Raise(GuildEvents.CS_Request_GuildWar_RewardText);
        else GuildScreens.Open<FamilyRewardPage>();
    }

    protected override void RegistEvent()
    {
        Listen(GuildEvents.FamilyWarPage1, _ => OnChooseFight());
        Listen(GuildEvents.FamilyWarPage2, _ => OnDissolveTeam());
        Listen(GuildEvents.FamilyWarWairingUI_UpDate, _ => ShowBanner());
        Listen(GuildEvents.FamilyWarFightCreatePage, _ => GuildScreens.Open<FamilyRewardPage>());
    }

    protected override void OnInit()
    {
        ShowBanner();
        if (Store.isTmam) OnChooseFight();
        else OnDissolveTeam();
    }

    private void ShowBanner()
    {
        var guild = Store.m_familyInfo;
        (m_guildCloth.Name, m_guildIcon.Name, m_guildName.Text) =
            ($"pennant_{FamilyCreateItem.ColourOf(guild.Flag)}", $"{guild.Flag}", guild.Name);
    }

    private void OnChooseFight()
    {
        (m_familyWarWairing.Node.Shown, m_FamilyWarFight.Node.Shown) = (false, true);
        m_FamilyWarFight.SetInit();
    }

    private void OnDissolveTeam() => (m_familyWarWairing.Node.Shown, m_FamilyWarFight.Node.Shown) = (true, false);
}
