namespace Lantern.Game.Items;

/// <summary>The popup that shows whatever the player has received. Rewards that come while it is open wait for their turn.</summary>
public class BagReceive : UIBaseView
{
    public const int RowItemCount = 5;

    private const int RowsInView = 2;
    private const int ExchangedTitle = 11001002, ExchangedTips = 11000063;
    private const float NextDelay = 0.1f, FlightSeconds = 0.25f, FlightStagger = 0.08f;

    private const float AloneScale = 2, FewScale = 1.5f, RowScale = 1.25f, LightMargin = 500, SmallLight = 0.7f;

    private static readonly Vector3 SingleRow = new(0, 14, 0);

    /// <summary>The mouth of the chest, seen from the list.</summary>
    private static readonly Vector3 Mouth = new(0, -254, 0);

    [Lasts(One.Login)] private static readonly List<Receipt> Waiting = [];
    [Lasts(One.Login)] private static bool _nextIsDue;

    [Bound] public Label labelTitle = null!, labelTips = null!;
    [Bound] public Picture textureBG = null!;
    [Bound] public Scroller scrollView = null!;
    [Bound] public Grid gridRewards = null!;
    [Bound] public Node confirm = null!, lights = null!;

    private List<GoodsVO> _goodList = [];

    /// <summary>The popup is open, or about to open with the next rewards.</summary>
    public static bool IsBusy => _nextIsDue || UIManager.Instance.GetPanel(UIConfig.BagReceive) != null;

    /// <summary>The records in the order in which they are shown.</summary>
    public IReadOnlyList<GoodsVO> Goods => _goodList;

    /// <summary>Shows <paramref name="rewards1"/>, and then <paramref name="rewards2"/>: what duplicates were exchanged for.</summary>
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

    [Op]
    public void OnClick()
    {
        BagVo.Instance.OnGetThreeChooseOneGift();
        _nextIsDue = Waiting.Count > 0;
        if (_nextIsDue) DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(ShowNext, DelayFixed.getInstance.Node, NextDelay);
        Node.Destroy();
    }

    // A story's gift may come while the album's page is open, which ranks higher than this popup usually does.
    protected override void OnAwake() =>
        m_UIBaseType = UIManager.Instance.HasView(UIBaseType.PartnerCollectInfoPanel)
            ? UIBaseType.SoulMasterSkillPanel : UIBaseType.BagReceive;

    protected override void OnInit()
    {
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, "reward_gain_01_001");
        if (_data is not Receipt receipt) return;
        _goodList = [.. receipt.Goods.Order(Comparer<GoodsVO>.Create(AdventureVo.SortGoods))];
        foreach (var goods in _goodList) AddCell(goods);

        labelTips.Text = receipt.Tips ?? "";
        if (!string.IsNullOrEmpty(receipt.Title)) (labelTitle.Text, labelTitle.Gloss) = (receipt.Title, "");
        gridRewards.PerLine = RowItemCount;
        gridRewards.LayOut();
        if (_goodList.Count <= RowItemCount)
        {
            gridRewards.Node.Position = SingleRow;
            gridRewards.Node.Scale = new Vector3(_goodList.Count switch { 1 => AloneScale, < RowItemCount - 1 => FewScale, _ => RowScale });
        }
        if (_goodList.Count <= RowsInView * RowItemCount)
        {
            scrollView.Enabled = false;
            scrollView.Node.Get<Panel>()!.Clip = null;
        }
        textureBG.Width = LightMargin + gridRewards.Cell.X * gridRewards.Node.Scale.X * Math.Min(_goodList.Count, RowItemCount);
        foreach (var (place, cell) in gridRewards.Node.Children.Take(RowsInView * RowItemCount).Index()) Fly(cell, place);
    }

    private static void ShowNext()
    {
        _nextIsDue = false;
        if (Waiting is not [var next, ..]) return;
        Waiting.RemoveAt(0);
        UIManager.Instance.OpenPanel(UIConfig.BagReceive, next);
    }

    private void AddCell(GoodsVO goods)
    {
        var cell = BagGoodItem.Create(gridRewards.Node);
        cell.Init(goods);
        cell.HideBadge();
        cell.ShowName();
    }

    /// <summary>Lets the cells fly out of the chest one after the other.</summary>
    private void Fly(Node cell, int place)
    {
        var (goal, scale, wait) = (cell.Position, gridRewards.Node.Scale.X, place * FlightStagger);
        if (!scrollView.Enabled)
            RewardLight.Shine(lights, gridRewards.Node.ToWorld(goal), _goodList[place].quality,
                scale > 1 ? scale : SmallLight, wait + FlightSeconds / 2);
        (cell.Position, cell.Scale) = ((Mouth - gridRewards.Node.Position) / scale, new Vector3(0.01f));
        foreach (var tween in new Tween[] { cell.MoveTo(goal, FlightSeconds, Ease.Out),
                cell.ScaleTo(Vector3.One, FlightSeconds, Ease.OutBack) })
            (tween.Wait, tween.Real) = (wait, true);
    }

    /// <summary>What one popup shows.</summary>
    private sealed record Receipt(List<GoodsVO> Goods, string? Title, string? Tips);
}
