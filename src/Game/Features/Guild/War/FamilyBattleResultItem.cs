namespace Lantern.Game.Features.Guild;

/// <summary>The card of somebody who fights in the war, shown before and after a fight.</summary>
public class FamilyBattleResultItem : UIBasePanel
{
    private const int PowerText = 9023;

    [Bound] public Picture m_icon = null!, m_post = null!;
    [Bound] public Label m_playerName = null!, m_postName = null!, m_totalBattle = null!;

    /// <summary>Marks the member whose turn it is.</summary>
    [Bound] public Node m_turn = null!;

    private Picture m_frame => Node.Need<Picture>();

    public void SetInit(FamilyBattleResultItemInfo info, bool isUp = false)
    {
        (m_playerName.Text, m_icon.Name) = (info.name, PersonalInfo.PortraitOf(info.icon));
        (m_postName.Text, m_post.Name, m_frame.Name) = (info.postName, info.postIconName, info.frame);
        (m_totalBattle.Text, m_turn.Shown) = ($"{this.GetText(PowerText)} {CommonFunction.ChangeNumber(info.totalBattle)}", isUp);
    }
}
