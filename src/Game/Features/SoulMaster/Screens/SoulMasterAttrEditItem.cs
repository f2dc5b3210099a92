/*
 * Keeps the basic and the allocated points of one row, while the panel keeps the points still
 * free. Init only stores the numbers and writes the texts that stay; the panel calls
 * RefreshButtons once all rows are set. A tap or a held button ends in Change, which reports to
 * the panel, and the panel then refreshes every row, because the free points decide whether each
 * plus is grey.
 */
namespace Lantern.Game.Features.SoulMaster;

/// <summary>One attribute in the editor. Its minus and plus repeat, ever faster, while they are held.</summary>
public class SoulMasterAttrEditItem : Component
{
    private const float LongPressExecuteTime = 1, LongPressStartInterval = 0.5f, LongPressMinInterval = 0.02f;

    [Bound] public Label labelName = null!, labelAbout = null!, labelPoint = null!;
    [Bound] public Picture btnInfo = null!, btnDecrease = null!, btnIncrease = null!;

    private SoulMasterAttrEditPanel _panel = null!;

    public int index { get; private set; }
    public int basicPoint { get; private set; }
    public int allocatedPoint { get; private set; }

    public void Init(SoulMasterAttrEditPanel panel, int attrIndex, int basic, int allocated)
    {
        (_panel, index, basicPoint, allocatedPoint) = (panel, attrIndex, basic, allocated);
        var id = SoulMasterVo.AttrPointConfigIds[index];
        labelName.Text = SoulMasterView.NameOfAttribute(id);
        labelAbout.SetText(ConfigManager.Instance.GetPartnerAttrDBNode(id)?.des ?? 0);
    }

    public void RefreshButtons()
    {
        labelPoint.Text = $"{basicPoint} [11614F]+{allocatedPoint}";
        (btnDecrease.Gray, btnIncrease.Gray) = (allocatedPoint == 0, _panel.availabelPoint == 0);
    }

    /// <summary>Allocates so many points more, if there are that many to take or to give back.</summary>
    [Op]
    public void Change(int points)
    {
        // With 3 points free and 2 allocated, +1 leads to 2 free and 3 allocated, while -3 is
        // refused because 2 - 3 is below 0.
        if (points > _panel.availabelPoint || allocatedPoint + points < 0) return;
        // This comes before the call to the panel, which reads the row again for its labels and
        // the radar.
        allocatedPoint += points;
        _panel.OnAllocatedPointChanged(-points);
    }

    [Op]
    public void OnClickInfo() => UIManager.Instance.OpenPanel(UIConfig.SoulMasterAttrTipsPanel,
        new SoulMasterAttrTipsParam(index, btnInfo.Node.WorldPosition with { Z = 0 }, new Vector2(btnInfo.Width, btnInfo.Height)));

    protected override void OnMade()
    {
        foreach (var (button, step) in new[] { (btnDecrease, -1), (btnIncrease, 1) })
        {
            var held = UIButtonLongPressEvent.Get(button.Node);
            held.onLongPress = _ => Change(step);
            // The first pause is 1 second. After that each is 0.02 shorter: 0.48 at times 1, 0.4
            // at times 5, and from times 24 on it stays at 0.02.
            held.Pause = times => times == 0
                ? LongPressExecuteTime
                : Math.Max(LongPressMinInterval, LongPressStartInterval - times * LongPressMinInterval);
        }
    }
}
