namespace Lantern.Game.Features.HeroRoom;

/// <summary>One lamp of the mirror, with the place of equipment that it lights up. A tap makes it the chosen one.</summary>
public abstract class HeroSlotBase : Component
{
    private const int Slots = 6, AwakeFromStar = 2;

    [Bound] public Picture? m_IconBorder, m_IconSlotBg, m_IconEquip, m_SlotName, m_IconSelect, m_Lamp;
    [Bound] public Label? m_LabelSlotLlevel;
    [Bound] public List<Picture> m_StarList = [];
    [Bound] public Node? m_IconLock;

    public HeroEquipSlotInfo? m_SlotInfo;
    public bool isData;
    public int slotIndex, strenthLevel, strenthExp, starLevel, inlayStoneOne, inlayStoneTwo;

    /// <summary>What else a tap does.</summary>
    public Action<HeroSlotBase>? onTap;

    private string _slotName = HeroEquipSlotInfo.LockOf(1);

    /// <summary>The name of the feature that opens the lamp.</summary>
    public string slotName =>
        m_SlotInfo is { slotIndex: >= 1 and <= Slots } ? _slotName = HeroEquipSlotInfo.LockOf(m_SlotInfo.slotIndex) : _slotName;

    public void SetData(HeroEquipSlotInfo info)
    {
        (m_SlotInfo, isData) = (info, true);
        (slotIndex, strenthLevel, strenthExp) = (info.slotIndex, info.strenthLevel, info.strenthExp);
        (starLevel, inlayStoneOne, inlayStoneTwo) = (info.starLevel, info.inlayStoneOne, info.inlayStoneTwo);
        InitUI();
    }

    public void UpdateData()
    {
        if (m_SlotInfo != null) SetData(m_SlotInfo);
    }

    public void InitUI()
    {
        InitSlotBg();
        SetEquipIcon();
        SetStars();
        SetLevel();
        m_IconLock?.Shown = LockFunction.Instance.IsLock(slotName);
    }

    [Op]
    public virtual void OnClick()
    {
        if (m_SlotInfo == null && isData)
        {
            m_SlotInfo = new HeroEquipSlotInfo
            {
                slotIndex = slotIndex, strenthLevel = strenthLevel, strenthExp = strenthExp, starLevel = starLevel,
                inlayStoneOne = inlayStoneOne, inlayStoneTwo = inlayStoneTwo,
            };
        }
        HeroSelectVo.Instance.curSlotInfo = m_SlotInfo;
        SetSelectState(true);
        onTap?.Invoke(this);
    }

    public virtual void SetEquipIcon()
    {
        m_IconSlotBg?.Node.Shown = true;
        m_IconBorder?.Node.Shown = false;
        m_IconEquip?.Image = null;
    }

    public virtual void SetSelectState(bool isActive) { }

    /// <summary>Shows the mark of this slot, and hides the one shown before on the page.</summary>
    protected static void Mark(ref Picture? shown, Picture? mine, bool isActive)
    {
        if (shown.Alive()) shown.Node.Shown = false;
        if (!isActive) return;
        shown = mine;
        shown?.Node.Shown = true;
    }

    protected static void Forget(ref Picture? shown, Picture? mine)
    {
        if (shown == mine) shown = null;
    }

    private void InitSlotBg()
    {
        m_IconSlotBg?.Name = $"EquipBg{slotIndex - 1}";
        m_SlotName?.Name = $"SlotName{slotIndex}";
        var isAsleep = strenthLevel <= 1 || LockFunction.Instance.IsLock(slotName);
        m_Lamp?.Name = isAsleep ? "lamp_dark" : starLevel < AwakeFromStar ? "lamp_dim" : "lamp_bright";
    }

    private void SetStars()
    {
        m_StarList.Select(star => star.Node).ShowFirst(starLevel);
        m_StarList.FirstOrDefault()?.Node.Parent?.Get<Grid>()?.LayOut();
    }

    private void SetLevel() => m_LabelSlotLlevel?.Text = m_SlotInfo == null ? "" : $"[FFE49A]Lv{strenthLevel}";
}
