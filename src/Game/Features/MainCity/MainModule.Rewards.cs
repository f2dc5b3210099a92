using RewardRecord = System.Collections.Generic.Dictionary<string, string>;
using ServerTable = System.Collections.Generic.Dictionary<object, object>;

namespace Lantern.Game.Features.MainCity;

// Reward popups: one at a time, in the order of their arrival, and none behind a loading page.
public partial class MainModule
{
    private const int SpentGoldId = 999998, PurpleQuality = 4, GoldQuality = 5;
    private const float LoadingRetry = 2;

    /// <summary>The last level reward notice, until it has been shown.</summary>
    [Lasts(One.Login)] public static string overRewardData = "";

    /// <summary>The popups that wait, oldest first.</summary>
    [Lasts(One.Login)] public readonly Queue<RewardPopup> objList = [];

    /// <summary>The popup now shown, and the last reveal of a rare item.</summary>
    [Lasts(One.Login)] public Node? tips, animation;

    /// <summary>The open prompt to read something aloud. Rewards wait until it is closed.</summary>
    [Lasts(One.Login)] public Node? tipsTeacher;

    /// <summary>While this is set, popups wait, as a story is to be told first.</summary>
    public bool HoldsRewards
    {
        get;
        set
        {
            field = value;
            waitShowReward();
        }
    }

    /// <summary>Shows the consolation for a lost level, if there is any, and then calls back. After a victory it is dropped.</summary>
    public static void ShowReward(Action? func)
    {
        var isLost = BattleResultVo.Instance.curResultType == BattleResultModule.BattleResultType.Defeat;
        var records = isLost ? Records(overRewardData) : [];
        overRewardData = "";
        if (instance == null) func?.Invoke();
        else instance.AnalysisItemReward(records, null, RewardType.over, func);
    }

    /// <param name="clist">Records with "itemID" and "count".</param>
    /// <param name="blist">The ids of the buffs that brought the reward about.</param>
    /// <param name="func">Called when the popup has gone.</param>
    public void AnalysisItemReward(List<RewardRecord> clist, List<string>? blist, RewardType type, Action? func)
    {
        objList.Enqueue(new RewardPopup(clist, blist, type, func));
        waitShowReward();
    }

    /// <summary>Shows the oldest waiting popup, as soon as there is room for it; a question series is not interrupted.</summary>
    public void waitShowReward()
    {
        if (HoldsRewards || objList.Count == 0 || tips.Alive() || StudyModule.QuestionView.Alive()) return;
        tipsTeacher = UIManager.Instance.UIRoot?.Find(TipsTeacher.Path + "(Clone)");
        if (LoadingView.isShow || GameData.IsInRelayedFight) OnRegisterTimeCallFunc(LoadingRetry, waitShowReward);
        else if (tipsTeacher.Alive() && tipsTeacher.Get<DisappearTips>() is { } prompt) prompt.onDestory += _ => waitShowReward();
        else Show(objList.Dequeue());
    }

    private void Show(RewardPopup popup)
    {
        var (items, spent) = Merge(popup.Records);
        tips = items.Count > 0 ? ResourcesManager.Load(TipsItemShow.ITEM_PATH) : null;
        if (tips == null)
        {
            MyDebug.Log("收到了事件，但很遗憾，并未获得物品");
            Complete(popup);
            return;
        }

        PlotControl.pause = true;
        // The consolation for a lost level is not celebrated, however rare the item is.
        if (popup.Type != RewardType.over) Reveal(items.Keys.Where(item => item.quality is PurpleQuality or GoldQuality));
        var (summary, page) = (tips.Get<TipsItemShow>()!, tips.Get<DisappearTips>()!);
        summary.goldCoinShow?.Shown = spent > 0;
        var showUpTips = !animation.Alive();
        summary.RefreshItemShow(items, (int)popup.Type, showUpTips, popup.Buffs);
        page.body?.Text = spent > 0 ? $"{spent}" : "";

        // Not only after a tap: the queue must also go on when the popup is closed together with all other screens.
        page.onDestory += _ => Complete(popup);
    }

    private void Complete(RewardPopup popup)
    {
        PlotControl.pause = false;
        popup.Done?.Invoke();
        waitShowReward();
    }

    // Only the first is shown now; each shows the next when it closes, and the last the summary.
    private void Reveal(IEnumerable<ItemDBNode> rareItems)
    {
        foreach (var (number, item) in rareItems.Index())
        {
            var status = item.quality == GoldQuality ? ItemStatus.Gold : ItemStatus.Purple;
            if (ResourcesManager.Load3($"TipsItemAnimation{status}@0")?.Get<TipsItemAnimation>() is not { } reveal) continue;
            (reveal.thisItemStatus, reveal.itemDB, reveal.tipsNumber) = (status, item, number);
            animation = reveal.Node;
            animation.Shown = number == 0;
        }
    }

    private static (OrderedDictionary<ItemDBNode, int> Items, int Spent) Merge(List<RewardRecord> records)
    {
        var (items, spent) = (new OrderedDictionary<ItemDBNode, int>(), 0);
        foreach (var record in records)
        {
            var (id, count) = (Number(record, "itemID"), Number(record, "count"));
            if (id == SpentGoldId && count < 0) spent = -count;
            if (ConfigManager.Instance.GetItemDBNodeByID(id) is { } item) items[item] = items.GetValueOrDefault(item) + count;
        }
        return (items, spent);

        static int Number(RewardRecord record, string key) => int.TryParse(record.GetValueOrDefault(key), out var number) ? number : 0;
    }

    private static List<RewardRecord> Records(string text) =>
        text == "" ? [] : CommonFunction.GetUnserializeFormListPack(text, 1, true, true);

    private void OnItemReward(object? payload) => Announce(payload, RewardType.none);

    private void OnColouringReward(object? payload) => Announce(payload, RewardType.finishColor);

    private void Announce(object? payload, RewardType type)
    {
        if (payload is List<object> and [string text, ..]) AnalysisItemReward(Records(text), null, type, null);
    }

    private static void OnLevelRewardNotice(object? payload)
    {
        if (payload is List<object> and [string text, ..]) overRewardData = text;
    }

    // [result, added buffs, added goods, removed buffs, removed goods], or [result, reason of the refusal].
    private void OnEffectReward(object? payload)
    {
        if (payload is not (List<object> and [var result, string first, .. var rest])) return;
        if (CommonTool.ToInt32(result) <= 0)
        {
            Tips.CreateTipsText(first.TrimEnd('\0'));
        }
        else if (rest is [string added, string removedBuffs, string removed, ..])
        {
            AnnounceEffect(first, added, RewardType.add);
            AnnounceEffect(removedBuffs, removed, RewardType.sub);
        }
    }

    private void AnnounceEffect(string buffText, string goodsText, RewardType type)
    {
        var buffs = Entries(buffText).OfType<string>().ToList();
        var records = Entries(goodsText).OfType<ServerTable>()
            .SelectMany(effect => (effect.GetValueOrDefault("list") as ServerTable ?? []).Values.OfType<ServerTable>())
            .Select(record => record.ToDictionary(field => $"{field.Key}", field => $"{field.Value}")).ToList();
        if (buffs.Count > 0 && records.Count > 0) AnalysisItemReward(records, buffs, type, null);

        static IEnumerable<object> Entries(string text) =>
            CSerialize.Decode(text, true, true).Values.OfType<ServerTable>().SelectMany(table => table.Values);
    }

    /// <summary>What one popup shows, and what to call when it is closed.</summary>
    public sealed record RewardPopup(List<RewardRecord> Records, List<string>? Buffs, RewardType Type, Action? Done);
}
