namespace Lantern.Game.Items;

/// <summary>An item cell that is a piece of its screen; a tap opens the usage screen of its goods.</summary>
public class GoodsItem : UIBasePanel
{
    public int goodsId;

    /// <summary>The goods by which the tutorial knows this cell.</summary>
    public GoodsVO? goodsVO;

    [Bound] public Picture? m_IconBg, m_Icon, m_IconBorder, m_IconType;
    [Bound] public Node? m_GoodBtn, m_New, m_Activity, m_Debris, m_Countdown, m_Limited, nodeLocked;
    [Bound] public Label? m_LableNum;

    public GoodsVO? m_Good;
    public ItemDBNode? m_ItemDB;

    private bool IsPartner => m_ItemDB?.type == (int)GoodsType.Partner;

    public static GoodsItem Create(Node parent, string? path = null) => GoodsLook.Make<GoodsItem>(path ?? UIConfig.GoodsItem, parent);

    public override string getContext() => goodsVO?.m_ItemDBNode?.name ?? base.getContext();

    public virtual void SetData(GoodsVO? gvo)
    {
        (m_Good, m_ItemDB) = (gvo, gvo?.m_ItemDBNode);
        InitItem();
    }

    public void InitItem()
    {
        ClearGood();
        SetIcon();
        SetNum();
        SetBorder();
        SetIconBg();
        SetLocked();
        SetOther();
    }

    public virtual void InitUI()
    {
        SetIcon();
        SetBorder();
        SetNum();
        SetName();
    }

    public void ClearGood()
    {
        foreach (var mark in (Node?[])[m_IconType?.Node, m_New, m_Activity, m_Debris, m_Countdown, m_Limited, nodeLocked])
            mark?.Shown = false;
    }

    public virtual void SetIcon()
    {
        m_Icon?.Image = m_ItemDB == null ? null : GoodsLook.Icon(m_ItemDB);
        m_Icon?.Alpha = 1;
    }

    public virtual void SetNum()
    {
        m_LableNum?.Node.Shown = m_ItemDB is not { maxStackCount: < 1 };
        m_LableNum?.Text = m_Good?.goodsNum.ToString() ?? "";
    }

    public virtual void SetBorder() => m_IconBorder?.Name = QualitySprite(isFrame: true) ?? "";

    public virtual void SetIconBg() => m_IconBg?.Name = QualitySprite(isFrame: false) ?? "item_empty";

    public virtual void SetIconType()
    {
        m_IconType?.Node.Shown = true;
        if (IsPartner) m_IconType?.Name = GoodsLook.RaceBadge(m_ItemDB!.id);
    }

    public virtual void SetLocked() => nodeLocked?.Shown = m_Good is { isLock: true };

    public virtual void SetOther()
    {
        if (IsPartner) SetIconType();
        else if (m_Good?.goodsType == GoodsType.Debris) m_Debris?.Shown = true;
    }

    public virtual void SetName() { }

    public virtual void SetSelectState(bool isActive) { }

    public void GoodDefaultClick(Node _)
    {
        if (m_Good != null) GoodDisplay.Open(m_Good);
    }

    protected override void RegistEvent() => m_GoodBtn?.Need<Listener>().onClick += GoodDefaultClick;

    protected override void RemoveEvent() => m_GoodBtn?.Get<Listener>()?.onClick -= GoodDefaultClick;

    private string? QualitySprite(bool isFrame)
    {
        if (m_ItemDB == null) return null;
        var config = ConfigManager.Instance;
        var quality = (IsPartner ? config.GetMonsterDBNode(m_ItemDB.id)?.initQuality : null) ?? m_ItemDB.quality;
        return config.GetDescQualityDBNode(quality) is { } look ? (isFrame ? look.frame : look.background).Split(',')[0] : null;
    }
}
