namespace Lantern.Game.Features.Army;

/// <summary>
/// The result of a draw of ten. After an opening animation, which a tap skips, the cards are dealt one by one. A rare one comes with a
/// flash and a page of its own, and the next waits until that is closed.
/// </summary>
public class ExtractTen : UIBaseView
{
    public const string PATH = "ExtractTen@01";

    private const float OpeningSeconds = 3, FlashSeconds = 0.2f, CardSeconds = 0.5f;
    private const int VibrateMilliseconds = 20;

    [Bound] public Grid TenParent = null!;

    /// <summary>The opening animation, the button that skips it, and what is shown once all cards are dealt.</summary>
    [Bound] public Node m_effcet = null!, m_passeffcet = null!, m_Done = null!;

    /// <summary>Draws ten more without leaving the page.</summary>
    [Bound] public ExtractTimer Button = null!;

    private bool Loop;
    private ExtractInfo _drawn = null!;

    public ExtractTen() => m_UIBaseType = UIBaseType.PartnerInfoPanel;

    /// <summary>A tap skips the opening. Once all cards are dealt, it closes the page.</summary>
    [Op]
    public void OnClick()
    {
        if (m_Done.Shown) UIManager.Instance.ClosePanel(PATH);
        else if (m_effcet.Shown) OnPassEffcet();
    }

    [Op] public void OnPassEffcet() => m_effcet.Shown = m_passeffcet.Shown = false;

    protected override void OnInit()
    {
        if (_data is not ExtractInfo drawn) return;
        (_drawn, Button.draw) = (drawn, drawn.Draw);
        m_effcet.Shown = true;
        Later(OnPassEffcet, OpeningSeconds);
        Run(Deal());
    }

    private static bool IsRare(int id, bool isUnit) => isUnit
        ? ConfigManager.Instance.GetMonsterDBNode(id) is { } unit && (unit.isHero || unit.quality > VictoryAward.CommonQuality)
        : ConfigManager.Instance.GetItemDBNodeByID(id)?.quality > VictoryAward.CommonQuality;

    private IEnumerator<Rest> Deal()
    {
        yield return Rest.Until(() => !m_effcet.Shown);
        foreach (var id in _drawn.configIDs)
        {
            var isRare = IsRare(id, _drawn.IsSoldiers);
            SDKManager.Vibrate(VibrateMilliseconds);
            var card = Make(id);
            if (card == null) continue;
            TenParent.LayOut();
            if (isRare)
            {
                ResourcesManager.Load("RareFlash@01")?.Put(card);
                yield return Rest.Seconds(FlashSeconds);
            }
            DispatchMethod.dispatchEvent(RhythmEvents.SOUND_UI, UISoundType.Obtain);
            yield return Rest.Seconds(CardSeconds);
            if (!isRare) continue;
            Loop = true;
            if (_drawn.IsSoldiers) ExtractRare.Open(id).Tapped = SetBool;
            else ExtractGoods.Open(id).Tapped = SetBool;
            yield return Rest.Until(() => !Loop);
        }
        m_Done.Shown = true;
    }

    /// <summary>The player has closed the page of the rare card.</summary>
    private void SetBool() => Loop = false;

    private Node? Make(int id)
    {
        if (!_drawn.IsSoldiers)
        {
            var item = GoodsLook.Make<ExtractItem>("ExtractItem@01", TenParent.Node);
            item.Init(GoodsVO.Of(id, 1));
            return item.Node;
        }
        if (ConfigManager.Instance.GetMonsterDBNode(id) is not { } row) return null;
        var unit = GoodsLook.Make<BattleQueueItemBase>(row.isHero ? "ExtractHero@01" : "ExtractNPC@01", TenParent.Node);
        unit.SetDate(row);
        return unit.Node;
    }
}

/// <summary>A drawn piece of equipment with its name.</summary>
public class ExtractItem : Component
{
    [Bound] public ItemIcon Icon = null!;
    [Bound] public Label m_Name = null!;

    public void Init(GoodsVO goods)
    {
        Icon.Init(goods);
        m_Name.Text = GoodsLook.Name(goods);
    }
}
