/*
 * Draws the outcome of a fight once, from ExpeditionVo.Instance.m_ExpeditionResult, which must be
 * filled before the page opens because OnInit listens for no later change. In the lists, index 0
 * is the player and index 1 the rival; ShowSide fills one index across names, levels, heads and
 * armies. OnInit then counts the fight through Report and sends the events that follow a win or a
 * loss. OnBack leads to the main scene.
 */
namespace Lantern.Game.Features.Competition;

/// <summary>The end of an expedition's fight: both sides, and the place before and after.</summary>
public class ExpeditionResult : UIBaseView
{
    public const string Template = "ExpeditionResult@01";

    /// <summary>The player's first, then the rival's.</summary>
    [Bound] public List<Picture> heads = [], flags = [];

    [Bound] public List<Label> names = [], levels = [], states = [];
    [Bound] public List<Grid> armies = [];
    [Bound] public Node won = null!, lost = null!, plaque = null!;
    [Bound] public Label places = null!, advice = null!;
    [Bound] public Picture OneselfArrow = null!;

    [Op]
    public void OnBack()
    {
        DispatchMethod.dispatchEvent(AppEvents.Loading_View_View, LoadingType.Chapter);
        DispatchMethod.dispatchEvent(BattleUiEvents.ENTER_MAIN_SCENE);
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.BattleResultView;

    protected override void OnInit()
    {
        var info = ExpeditionVo.Instance.m_ExpeditionResult;
        (won.Shown, lost.Shown) = (info.isWin, !info.isWin);
        // The player's units go in from last to first, the rival's below in their stored order, so
        // the two calls can't share one form.
        ShowSide(0, info.mname, info.mLevel, info.mPic, info.myQueue.AsEnumerable().Reverse());
        ShowSide(1, info.tname, info.tLevel, info.tPic, info.enemyQueue);
        (flags[0].Name, flags[1].Name) = (info.OneselfFlag, info.enemyFalg);
        (states[0].Text, states[1].Text) = (info.OneselfFlagLabel, info.enemyFalgLabel);
        plaque.Shown = info.isWin;
        // A lower number is a better place. A rise from 12 to 8 reads "12 → 8" with the 8
        // coloured; otherwise only the old place is written.
        places.Text = info.rank < info.oldrank
            ? $"{ExpeditionVo.PlaceText(info.oldrank)} → [3FBF8A]{info.rank}[-]"
            : ExpeditionVo.PlaceText(info.oldrank);
        OneselfArrow.Name = info.OneselfArrow;
        if (!info.isWin) FightReview.Explain(advice, isWon: false, info.myQueue, info.enemyQueue);
        Report(info.isWin);
        DispatchMethod.dispatchEvent(info.isWin ? StageEvents.FIGHT_SUCCESS_AUDIO : BattleUiEvents.FIGHT_FAILURE_AUDIO);
        if (BattleUIView.isAutoFight) DispatchMethod.dispatchEvent(BattleUiEvents.Stop_AutoFight);
    }

    private static void Report(bool isWin)
    {
        // Two counts are made for every settlement and two more that depend on the outcome, so
        // each fight adds to either the wins or the losses.
        var usage = DataEyeInfo.Current;
        usage.TriggerTimes(TriggerType.远征结算次数);
        usage.TriggerTimesFromMyTeam(TriggerFormIdType.此角色进入远征战斗次数);
        usage.OutCurrent();
        usage.TriggerTimes(isWin ? TriggerType.远征胜利次数 : TriggerType.远征失败次数);
        usage.TriggerTimesFromMyTeam(isWin ? TriggerFormIdType.此角色远征战斗胜利次数 : TriggerFormIdType.此角色远征战斗失败次数);
    }

    private void ShowSide(int side, string name, int level, int portrait, IEnumerable<QueueInfo> units)
    {
        (names[side].Text, levels[side].Text, heads[side].Name) =
            (Contenders.Name(name), Contenders.Level(level), Contenders.Portrait(portrait));
        Contenders.ShowArmy(armies[side], units);
    }
}
