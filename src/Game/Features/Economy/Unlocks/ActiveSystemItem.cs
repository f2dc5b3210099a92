/*
 * Draws one feature in one of three states: not open, claimable or claimed. SetData keeps the info
 * and derives every picture, text and visibility from its state, so it has to be called again when
 * the state changes. A click on a claimable feature dispatches the claim event, which
 * ActiveSystemModule turns into a server request; otherwise it only explains why there is nothing
 * to take.
 */
namespace Lantern.Game.Features.Economy;

/// <summary>One feature: what opens it, and its reward.</summary>
public class ActiveSystemItem : Component
{
    private const int AtLevelText = 10002001, AfterWinText = 10002002, TakenText = 10002005, LockedText = 10002006;

    [Bound] public Picture m_BG = null!, m_Icon = null!;
    [Bound] public Label m_SystemName = null!, m_OpenCondition = null!;
    [Bound] public Grid m_GoodsParent = null!;
    [Bound] public Node m_ClickButton = null!, m_UnOpen = null!, m_Opened = null!;

    [Bound] public RedPointItem RedPoint = null!;

    public ActiveSystemInfo? m_AInfo;

    public void SetData(ActiveSystemInfo info)
    {
        var (row, state) = ((m_AInfo = info).OpenNode, info.infoState);
        (m_SystemName.Text, m_Icon.Name) = (this.GetText(row.nameID), $"{row.icon}");
        m_OpenCondition.Text = string.Join('\n', Conditions(ColumnText.Ints(row.parameter, ",")));
        // Only NotOpen is drawn dark and faded; claimable and claimed features look alike here and
        // differ by the button and the m_Opened mark.
        m_BG.Name = state == OpenSystemState.NotOpen ? "lantern_dark" : "lantern_lit";
        m_Icon.Alpha = state == OpenSystemState.NotOpen ? 0.7f : 1;
        m_ClickButton.Shown = state == OpenSystemState.CanClaim;
        (m_OpenCondition.Node.Shown, m_GoodsParent.Node.Shown) = (state == OpenSystemState.NotOpen, state != OpenSystemState.Claimed);
        (m_UnOpen.Shown, m_Opened.Shown) = (state == OpenSystemState.NotOpen, state == OpenSystemState.Claimed);
        RedPoint.InitData(info);
        // Just the last reward of the row is shown, or none if the row has no reward.
        RewardList.Show(m_GoodsParent, [.. RewardList.Of(row.reward).TakeLast(1)], withTips: false);
    }

    [Op]
    public void OnClickBtn()
    {
        // The state is read at the click, not when the item was drawn. Without any info yet, the
        // click gives the locked text.
        if (m_AInfo?.infoState == OpenSystemState.CanClaim)
            DispatchMethod.dispatchEvent(EconomyEvents.CC_GIVE_OPENFUNCTION_REWARD, m_AInfo.ID);
        else this.CreateTipsText(m_AInfo?.infoState == OpenSystemState.Claimed ? TakenText : LockedText);
    }

    /// <summary>
    /// Yields a line for each condition that applies. The rule holds a player level and then a
    /// level to be won, and -1 means that the condition is absent: "12,-1" gives only the line for
    /// level 12, and "-1,305" only the one for winning 305.
    /// </summary>
    private IEnumerable<string> Conditions(List<int> rule)
    {
        // A rule with fewer than two numbers gives no lines; further numbers are ignored.
        if (rule is not [var level, var levelId, ..]) yield break;
        if (level != -1) yield return this.GetText(AtLevelText, 0, level);
        if (levelId != -1 && ConfigManager.Instance.getLevelByDBNode(levelId) is { } won)
            yield return this.GetText(AfterWinText, 0, LevelTexts.Title(won));
    }
}
