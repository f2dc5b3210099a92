namespace Lantern.Game.Items;

/// <summary>The shared item icon: picture on its quality, with a count. A tap describes the item.</summary>
public class ItemIcon : Component
{
    public const string DefaultTemplate = "CommonRewardsItem@01";

    /// <summary>The node that is sent the operation <see cref="ClickEvent"/> with the record at every tap.</summary>
    public Node? ClickReceiver;
    public string ClickEvent = "";

    [Bound] public Picture? spriteBG, spriteFrame, textureIcon;

    /// <summary>The sign of a partner's race.</summary>
    [Bound] public Picture? race;

    [Bound] public Label? labelCount;
    [Bound] public Node? nodeRareFlag, btnSelf;

    private bool _enableTips = true;

    public GoodsVO? goodsVo { get; private set; }

    public static ItemIcon Create(Node parent, string? path = null) => GoodsLook.Make<ItemIcon>(path ?? DefaultTemplate, parent);

    public static string GetGoodsNumStr(int goodsId, int goodsNum) => goodsNum.ToString();

    public virtual void Init(ItemInfo itemInfo) => Init(GoodsVO.Of(itemInfo.id, itemInfo.num));

    public virtual void Init(GoodsVO goodsVo)
    {
        this.goodsVo = goodsVo;
        RefreshItemCount();
        if (goodsVo.m_ItemDBNode is not { } row) return;
        LoadIcon(row);
        LoadFrame(row);
        race?.Name = IsPartner(goodsVo) ? GoodsLook.RaceBadge(goodsVo.goodsID) : "";
    }

    public void RefreshItemCount()
    {
        if (goodsVo == null) return;
        var uncounted = goodsVo.goodsNum < 0 || goodsVo.goodsType is GoodsType.Weapon or GoodsType.Defence;
        labelCount?.Text = uncounted ? "" : this.GetNumberText(goodsVo.goodsNum);
    }

    public void LoadIcon(ItemDBNode row) => textureIcon?.Image = GoodsLook.Icon(row);

    public void LoadFrame(ItemDBNode row) => LoadQuality(row.quality);

    public void SetEnableTips(bool enableTips) => _enableTips = enableTips;

    public void SetRareFlag(bool isRare) => nodeRareFlag?.Shown = isRare;

    /// <summary>
    /// Shows the item as a cost, "owned/needed", and returns whether the player has enough. If both numbers don't fit, the owned one is
    /// shortened or left out, never the price.
    /// </summary>
    public bool InitMaterialItem(int itemId, int expectValue, string normalColor, string lackingColor = Till.LackingOnPaper)
    {
        goodsVo = GoodsVO.Of(itemId, 1);
        if (goodsVo.m_ItemDBNode is not { } row) return false;
        LoadIcon(row);
        LoadFrame(row);

        var owned = BagVo.Instance.GetGoodsNum(itemId);
        var need = this.GetNumberText(expectValue);
        var enough = owned >= expectValue;
        labelCount?.Color = new Color(1, 1, 1);
        Write(this.GetNumberText(owned));
        // An owned number that is shortened must not look smaller than the price if it is enough: 1995 coins for 1400 are no "1K".
        if (owned >= 1000 && (owned / 1000 * 1000 >= expectValue) == enough && labelCount is { Fitting.IsCut: true })
            Write($"{owned / 1000}K");
        if (labelCount is { Fitting.IsCut: true }) labelCount.Text = $"[{(enough ? normalColor : lackingColor)}]{need}[-]";
        return enough;

        void Write(string have) =>
            labelCount?.Text = enough ? $"[{normalColor}]{have}/{need}[-]" : $"[{lackingColor}]{have}[-][{normalColor}]/{need}[-]";
    }

    /// <summary>Shows a price whose numbers stand on the picture itself: light, with a dark edge.</summary>
    public void ShowCost(ItemInfo cost) => InitMaterialItem(cost.id, cost.num, "FFFDF2", Till.Lacking);

    public void OnClickSelf()
    {
        if (textureIcon != null && _enableTips)
        {
            if (goodsVo?.m_ItemDBNode == null) return;
            Explain(goodsVo, spriteFrame ?? textureIcon);
        }
        ClickReceiver?.Send(ClickEvent, goodsVo);
    }

    /// <summary>Opens the page of a piece or a partner, or else the bubble that describes an item, beside its frame.</summary>
    public static void Explain(GoodsVO goods, Widget frame)
    {
        if (goods is EquipInfo piece) DispatchMethod.dispatchEvent(ItemsEvents.CC_SHOW_PIECE, piece);
        else if (IsPartner(goods)) DispatchMethod.dispatchEvent(ItemsEvents.CC_SHOW_PARTNER, goods.goodsID);
        else
        {
            var tips = BagGoodsTips.Create(UIManager.Instance.UIRoot!);
            tips.SetGoodData(BagVo.Instance.CreateGoods(goods.goodsID, BagVo.Instance.GetGoodsNum(goods.goodsID)));
            tips.Reposition(frame.Node.WorldPosition, new Vector2(frame.Width, frame.Height));
        }
    }

    protected override void OnMade()
    {
        if (btnSelf == null && textureIcon != null) (btnSelf = textureIcon.Node).Need<Box>();
        btnSelf?.Need<Listener>().onClick += _ => OnClickSelf();
    }

    private static bool IsPartner(GoodsVO goods) => goods.goodsType == GoodsType.Partner && !SoulMasterVo.IsSoldier(goods.goodsID);

    protected void LoadQuality(int quality)
    {
        if (ConfigManager.Instance.GetDescQualityDBNode(quality) is not { } look) return;
        spriteFrame?.Name = look.frame;
        spriteBG?.Name = look.background;
    }
}
