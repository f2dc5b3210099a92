namespace Lantern.Game.Items;

/// <summary>The base of the screens that show one item and offer what can be done with it. One is open at a time.</summary>
public abstract class GoodDisplay : GoodUsage
{
    private const float ButtonsWidth = 332, ButtonGap = 8;

    private static readonly string[] Screens = [UIConfig.BagUseView, UIConfig.BagFragmentationView, UIConfig.BagGiftView];

    [Bound] public Label m_GoodName = null!, m_GoodDescription = null!, m_GoodQuantity = null!, m_GoodQuality = null!;
    [Bound] public Picture m_Glow = null!, m_QualityTag = null!;
    [Bound] public Node m_SourceBtn = null!, m_SellBtn = null!, m_Sheet = null!, m_Veil = null!;

    /// <summary>All buttons that the screen may have; those that are shown share the width of the sheet.</summary>
    protected virtual IEnumerable<Node> Buttons => [m_SourceBtn, m_SellBtn, m_UseBtn!];

    protected virtual bool CanUse => Row.canUse == 1 && (Goods.UseJump == 0 || ModulesManager.Instance.IsBuilt(Goods.UseJump));

    /// <summary>Opens the screen for that kind of goods; false when the kind has none.</summary>
    public static bool Open(GoodsVO goods)
    {
        var screen = goods.goodsType switch
        {
            GoodsType.Equip or GoodsType.Matrial or GoodsType.Weapon or GoodsType.Defence => UIConfig.BagUseView,
            GoodsType.Gem or GoodsType.Debris => UIConfig.BagFragmentationView,
            GoodsType.Gift or GoodsType.OptionalGift => UIConfig.BagGiftView,
            _ => null,
        };
        if (screen == null) return false;
        foreach (var open in Screens) UIManager.Instance.ClosePanel(open);
        UIManager.Instance.OpenPanel(screen, new GoodUse(goods));
        return true;
    }

    [Op] public void OnClickSourceBtn() => GoOn(UIConfig.BagSource, GoodAbilityType.None);

    /// <summary>The big picture leads to the page that describes the goods in either language.</summary>
    [Op] public void OnClickGood(GoodsVO goods) => UIManager.Instance.OpenPanel(BagTipsView.bagTipsView, goods);

    [Op] public void OnClickSellBtn() => AskForCount(GoodAbilityType.Sell, Row.canSell == 1);

    public override void OnClickUseBtn()
    {
        if (ConfigManager.Instance.GetItemEffectDBNode(Row.effectID) is not { } effect)
        {
            MyDebug.LogError("effectID : " + Row.effectID);
            MyDebug.LogError("读取效果表错误");
        }
        else if (BagUseGoods.OpensWhereItCounts(Goods)) BagUseGoods.Use(Goods, 1);
        else if (BagUseGoods.EndsAWait(Goods))
        {
            if (!BagUseGoods.TellsThatNobodyWaits(Goods)) GoOn(UIConfig.BagSecondSureView, GoodAbilityType.Use, usedNum: 1);
        }
        else if (effect.jump != 0) BagSourceItem.Jump(effect.jump);
        else AskForCount(GoodAbilityType.Use, Row.whetherBatch == 1);
    }

    protected override void OnAwake()
    {
        // In the bag it is the window's right side; anywhere else it stands alone in the middle.
        var alone = !UIManager.Instance.HasView(UIBaseType.BagView);
        m_Veil.Shown = m_CloseBtn!.Shown = alone;
        if (alone) m_Sheet.Position = Vector3.Zero;
    }

    protected override void RegistEvent() => Listen(ItemsEvents.CC_BAG_UPDATE_DATA, OnBagChanged);

    protected override void OnInit()
    {
        m_Sheet.Shown = true;                       // not before, or it would stand empty for a frame
        base.OnInit();
        m_GoodItem!.HideCount();
        m_GoodItem.SetEnableTips(false);
        (m_GoodItem.ClickReceiver, m_GoodItem.ClickEvent) = (Node, nameof(OnClickGood));
        InitLabel();
        InitButton();
    }

    /// <summary>Goes to the count selection, which may be skipped if there is only one item.</summary>
    protected void AskForCount(GoodAbilityType ability, bool maySkip)
    {
        if (maySkip && Owned <= 1) GoOn(UIConfig.BagSecondSureView, ability, usedNum: 1);
        else GoOn(UIConfig.BagBatchSelect, ability);
    }

    private void OnBagChanged(object? _)
    {
        var isGone = m_GoodQuantity.Text != "0" && Owned == 0;
        if (isGone) OnClickClose();
        else ShowOwned();
    }

    protected virtual void ShowOwned() => m_GoodQuantity.Text = Owned.ToString();

    private void InitLabel()
    {
        m_GoodName.Text = GoodsLook.Name(Goods);
        m_GoodName.Gloss = Content.English ? "" : this.GetEnglishText(Row.nameID);
        m_GoodDescription.Text = GoodsLook.Description(Goods);
        ShowOwned();
        if (ConfigManager.Instance.GetDescQualityDBNode(Goods.quality) is not { } quality) return;
        m_GoodQuality.SetText(quality.nameid);
        m_Glow.Color = Color.Parse(quality.fontColor);
        m_QualityTag.Name = Goods.quality switch { 2 => "tag_jade", 3 => "tag_blue", 4 => "tag_plum", 5 => "tag_red", _ => "tag_grey" };
    }

    private void InitButton()
    {
        (m_SourceBtn.Shown, m_SellBtn.Shown, m_UseBtn!.Shown) = (Row.getWayId != "", Row.canSell == 1, CanUse);
        var buttons = Buttons.Where(button => button.Shown).ToList();
        var step = (ButtonsWidth + ButtonGap) / Math.Max(buttons.Count, 1);
        foreach (var (place, button) in buttons.Index())
        {
            button.Get<Picture>()!.Width = step - ButtonGap;
            button.Position = button.Position with { X = (place - (buttons.Count - 1) / 2f) * step };
        }
    }
}
