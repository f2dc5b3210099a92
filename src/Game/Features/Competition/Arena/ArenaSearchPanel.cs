namespace Lantern.Game.Features.Competition;

/// <summary>Shown while the server looks for a rival: the time waited, and a changing tip.</summary>
public class ArenaSearchPanel : Component
{
    private const string PVP_TIPS_CHANGE = "PVP_TIPS_CHANGE";
    private const int DescriptionText = 10001, FirstTip = 10100, TotalTipsNum = 29;
    private const float TipSeconds = 7;

    [Bound] public Label m_timeLable = null!, m_desTips = null!, m_desTf = null!;

    private float _shownAt;

    /// <summary>One of the hints on how to win in the arena. The first empty text ends their list.</summary>
    private static string AnyTip
    {
        get
        {
            var tips = Enumerable.Range(FirstTip, TotalTipsNum)
                .Select(id => ConfigManager.Instance.GetLanguageDBNodeByID(id) == null ? "" : ExtensionManager.GetText(null, id))
                .TakeWhile(tip => tip != "").ToList();
            return tips[Chance.Int(0, tips.Count)];
        }
    }

    public void Show()
    {
        (Node.Shown, _shownAt) = (true, Now.Game);
        m_desTf.Text = this.GetText(DescriptionText);
        ChangeTip(null);
        LoopListener.getInstance.addTimeLoopListener(PVP_TIPS_CHANGE, TipSeconds, ChangeTip, 0);
    }

    public void Hide() => Node.Shown = false;

    [Op]
    public void OnCancel()
    {
        DispatchMethod.dispatchEvent(CompetitionEvents.CS_MatchingCancel);
        DispatchMethod.dispatchEvent(CompetitionEvents.ARENA_SEARCH_REMOVE);
    }

    protected override void OnFrame() => m_timeLable.Text = CommonTool.GetTimeToString2((int)(Now.Game - _shownAt));

    protected override void OnHidden() => LoopListener.getInstance?.removeTimeLoopListener(PVP_TIPS_CHANGE, ChangeTip, all: true);

    private void ChangeTip(object? _) => m_desTips.Text = DisplayLanguage.Pick("提示：", "Tip: ") + AnyTip;
}
