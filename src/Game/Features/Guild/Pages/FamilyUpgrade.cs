/*
 * Sets the guild's current level beside the next one and colours what the guild holds by whether
 * it is enough. All texts are computed once in OnInit from the store and the level configuration.
 * The upgrade button raises its request whatever the colours say.
 */
namespace Lantern.Game.Features.Guild;

/// <summary>The guild's level beside the next, and what that needs.</summary>
public class FamilyUpgrade() : GuildPopup(GuildEvents.FamilyUpgradeDESTROY)
{
    [Bound] public Label m_CurrLevel = null!, m_CurrPelple = null!, m_CurrExp = null!;
    [Bound] public Label m_NextLevel = null!, m_NextPelple = null!, m_NextExp = null!;

    /// <summary>What the guild has, and what the next level needs.</summary>
    [Bound] public Label m_Contribution = null!, m_Wealth = null!, m_Needcontribution = null!, m_Needwealth = null!;

    private static FamilyInfo m_FamilyInfo => Store.m_familyInfo;

    /// <summary>
    /// Turns a fraction into a percentage with at most one decimal: 0.05 gives "+5%" and 0.125
    /// gives "+12.5%".
    /// </summary>
    public static string BonusOf(GuildNodeDB level) => $"+{level.exp * 100:0.#}%";

    [Op] public void OnFamilyUpgrade() => GuildScreens.Raise(GuildEvents.CS_Request_Upgrade);

    protected override void OnInit()
    {
        var m_Curr = Store.GetGuildNodeDB();
        // At the highest configured level there is no next node, so the current one stands in and
        // both columns show the same values.
        var m_Next = ConfigManager.Instance.GetGuildNode(m_FamilyInfo.Level + 1) ?? m_Curr;
        (m_CurrLevel.Text, m_NextLevel.Text) = (m_Curr.Title, m_Next.Title);
        (m_CurrPelple.Text, m_NextPelple.Text) = ($"{m_Curr.people}", $"{m_Next.people}");
        (m_CurrExp.Text, m_NextExp.Text) = (BonusOf(m_Curr), BonusOf(m_Next));
        Compare(m_Contribution, m_FamilyInfo.TotalMembers, m_Needcontribution, m_Next.contribution);
        Compare(m_Wealth, m_FamilyInfo.Wealth, m_Needwealth, m_Next.wealth);
    }

    /// <summary>
    /// Holding exactly the needed amount counts as enough: 100 of 100 is green, 99 is red.
    /// </summary>
    private static void Compare(Label has, int held, Label needs, int needed) =>
        (has.Text, needs.Text) = (held.In(held < needed ? colour.red : colour.green), $"≥ {needed}");
}
