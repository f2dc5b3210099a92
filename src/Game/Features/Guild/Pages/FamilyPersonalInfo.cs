/*
 * Shows one guild member's card, read from the store and not from data passed to the popup. OnInit
 * subscribes to UI_Update and draws once; each later event runs Draw again, which rewrites every
 * label and picture from the card the store then holds.
 */
namespace Lantern.Game.Features.Guild;

/// <summary>A member's card.</summary>
public class FamilyPersonalInfo : GuildPopup
{
    /// <summary>
    /// The payload is ignored, so the new card has to be in the store before this event is raised.
    /// </summary>
    public const string UI_Update = "FamilyPersonalInfoUI_Update";

    [Bound] public Picture m_Icon = null!, m_Vip = null!, m_Post = null!, m_Arena = null!, m_OnOff = null!;
    [Bound] public Label m_Pname = null!, m_PostName = null!, m_Lvl = null!, m_Battle = null!, m_ArenaDes = null!, m_LastState = null!;
    [Bound] public Label m_contributionToday = null!, m_contributionTotal = null!, m_BattleRanking = null!, m_MaxWarWinCount = null!;

    protected override void OnInit()
    {
        Listen(UI_Update, _ => Draw());
        Draw();
    }

    private void Draw()
    {
        var card = Store.GetGuildPeraonslInfo();
        (m_Icon.Name, m_Vip.Name, m_Pname.Text) = (PersonalInfo.PortraitOf(card.pictureID), $"Vip{card.vip}", card.Name);
        // The player's own name is tested first, so a master who views their own card gets IsMine
        // and not IsMaster. The match is by name, not by id.
        m_Pname.Color = card.Name == PersonalShowVo.Instance.Info.Name ? colour.IsMine : card.post == 1 ? colour.IsMaster : colour.IsOther;
        (m_Post.Name, m_Arena.Name, m_OnOff.Name) = ($"{card.BuyType}", card.ArenaIcon, card.State ? "online" : "offline");
        (m_PostName.Text, m_Lvl.Text, m_Battle.Text) =
            (colour.PostText(card.post), $"{card.lvl}", CommonFunction.ChangeNumber(card.battle));
        (m_ArenaDes.Text, m_LastState.Text) = (card.ArenaName, card.StateDes);
        (m_contributionToday.Text, m_contributionTotal.Text) = ($"{card.ContributionToday}", $"{card.historycontributionTotal}");
        (m_BattleRanking.Text, m_MaxWarWinCount.Text) = ($"{card.guildBattleRank}", $"{card.MaxWarWinCount}");
    }
}
