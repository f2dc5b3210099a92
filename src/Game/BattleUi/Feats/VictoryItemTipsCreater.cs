namespace Lantern.Game.BattleUi;

/// <summary>The HUD's piece that starts the count of feats and shows each one achieved, two at a time.</summary>
public class VictoryItemTipsCreater : UIBasePanel
{
    public const string AddTips = "VictoryItemTipsCreaterAddTips";

    private const float QuietSeconds = 10, CheckSeconds = 1;

    /// <summary>The feats that wait to be shown.</summary>
    public readonly List<int> list = [];

    [Bound] public Node topSlot = null!, bottomSlot = null!;

    private static DelayFixed Delay => DelayFixed.getInstance;

    /// <summary>Whether a slot is taken. It is free again while its tip is leaving.</summary>
    public bool isTop => IsTaken(topSlot);
    public bool isBottom => IsTaken(bottomSlot);

    /// <summary>While the player is asked for a command, feats wait.</summary>
    public void CheckTip()
    {
        if (Prompter.IsAsking) return;
        if (!isTop) ShowNext(topSlot);
        if (!isBottom) ShowNext(bottomSlot);
    }

    protected override void RegistEvent() => Listen(AddTips, OnAddTips);

    protected override void RemoveEvent() => VictoryModuleVo.Instance.ClearInfo();

    protected override void OnInit() =>
        Delay.RunFunctionForSecondsUnscaledTime(() => Delay.RunFunctionLoop(CheckTip, Node, CheckSeconds), Node, QuietSeconds);

    // Feats count from the start of the fight, well after the HUD is made: only then are the sides complete.
    protected override void OnFrame()
    {
        if (GameData.CurrentScene != FightType.PVE || FightManager.Current is not { isFighting: true } || Now.IsFrameFull) return;
        VictoryModuleVo.Instance.StartTimer();
        Enabled = false;
    }

    private static bool IsTaken(Node slot) => slot.Below<VictoryTips>().Exists(tip => !tip.IsLeaving);

    private void OnAddTips(object? payload)
    {
        var id = CommonTool.ToInt32(payload);
        if (!list.Contains(id)) list.Add(id);
    }

    private void ShowNext(Node slot)
    {
        if (list.Count == 0 || ResourcesManager.Load(VictoryTips.Template)?.Get<VictoryTips>() is not { } tip) return;
        tip.Parent(slot);
        tip.SetInit(list[0]);
        list.RemoveAt(0);
    }
}
