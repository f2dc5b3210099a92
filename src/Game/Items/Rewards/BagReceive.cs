namespace Lantern.Game.Items;

/// <summary>The popup that shows whatever the player has received. Rewards that come while it is open wait for their turn.</summary>
public class BagReceive : UIBaseView
{
    public const int RowItemCount = 5;

    private const int ExchangedTitle = 11001002, ExchangedTips = 11000063;
    private const float TipsRoom = 30, NextDelay = 0.1f, PopStagger = 0.05f, FewScale = 1.45f;

    private static readonly Vector3 SingleRow = new(0, 10, 0);
    private static readonly List<Receipt> Waiting = [];
    private static bool _nextIsDue;

    [Bound] public Label labelTitle = null!, labelTips = null!;
    [Bound] public Picture textureBG = null!;
    [Bound] public Scroller scrollView = null!;
    [Bound] public Grid gridRewards = null!;
    [Bound] public Node confirm = null!;

    private List<GoodsVO> _goodList = [];

    /// <summary>The popup is open, or about to open with the next rewards.</summary>
    public static bool IsBusy => _nextIsDue || UIManager.Instance.GetPanel(UIConfig.BagReceive) != null;

    /// <summary>The records in the order in which they are shown.</summary>
    public IReadOnlyList<GoodsVO> Goods => _goodList;

    /// <summary>Shows <paramref name="rewards1"/>, and after it <paramref name="rewards2"/>: what doubles were exchanged for.</summary>
    public static void OpenPanel(
        IEnumerable<GoodsVO>? rewards1, IEnumerable<ItemInfo>? rewards2 = null, string? rewardTitle = null, string? rewardTips = null)
    {
        var ignored = CommonTool.getSplitByInt(ConfigManager.Constant("ignoreGetGood"), ",") ?? [];
        List<GoodsVO> shown = [.. (rewards1 ?? []).Where(goods => !ignored.Contains(goods.goodsID))];
        if (shown.Count > 0) Waiting.Add(new Receipt(shown, rewardTitle, rewardTips));
        else MyDebug.LogError("获得的道具中存在忽略显示的道具");

        List<GoodsVO> exchanged = [.. (rewards2 ?? []).Select(item => item.Convert2GoodsVo())];
        if (exchanged.Count > 0) Waiting.Add(new Receipt(exchanged, exchanged.GetText(ExchangedTitle), exchanged.GetText(ExchangedTips)));
        if (!IsBusy) ShowNext();
    }

    /// <summary>Forgets the rewards that wait; they were another role's.</summary>
    public static void ClearWaiting() => Waiting.Clear();

    [Op]
    public void OnClick()
    {
        BagVo.Instance.OnGetThreeChooseOneGift();
        _nextIsDue = Waiting.Count > 0;
        if (_nextIsDue) DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(ShowNext, DelayFixed.getInstance.Node, NextDelay);
        Node.Destroy();
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.BagReceive;

    protected override void OnInit()
    {
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, "reward_gain_01_001");
        if (_data is not Receipt receipt) return;
        _goodList = [.. receipt.Goods.Order(Comparer<GoodsVO>.Create(AdventureVo.SortGoods))];
        foreach (var (place, goods) in _goodList.Index()) AddCell(goods, place);

        labelTips.Text = receipt.Tips ?? "";
        if (!string.IsNullOrEmpty(receipt.Title)) (labelTitle.Text, labelTitle.Gloss) = (receipt.Title, "");
        gridRewards.PerLine = RowItemCount;
        gridRewards.LayOut();
        if (_goodList.Count <= RowItemCount)
        {
            gridRewards.Node.Position = SingleRow;
            RewardBand.FitOneRow(textureBG, scrollView.Node, confirm);
        }
        if (_goodList.Count < RowItemCount) gridRewards.Node.Scale = new Vector3(FewScale);
        if (labelTips.Text != "") scrollView.Node.Position -= new Vector3(0, TipsRoom, 0);
    }

    private static void ShowNext()
    {
        _nextIsDue = false;
        if (Waiting is not [var next, ..]) return;
        Waiting.RemoveAt(0);
        UIManager.Instance.OpenPanel(UIConfig.BagReceive, next);
    }

    private void AddCell(GoodsVO goods, int place)
    {
        var cell = BagGoodItem.Create(gridRewards.Node);
        cell.Init(goods);
        cell.HideBadge();
        cell.ShowName();
        if (place >= 2 * RowItemCount) return;
        cell.Node.Scale = new Vector3(0.01f);
        var pop = cell.Node.ScaleTo(Vector3.One, 0.22f, Ease.OutBack);
        (pop.Wait, pop.Real) = (place * PopStagger, true);
    }

    /// <summary>What one popup shows.</summary>
    private sealed record Receipt(List<GoodsVO> Goods, string? Title, string? Tips);
}
