namespace Lantern.Game.Features.Equipment;

/// <summary>The base of the screens that show one piece in detail, with its lock and what can be done with it.</summary>
public class BaseEquipInfoPanel : UIBaseView
{
    private const int TooFastText = 11520012, LockedText = 11520013, UnlockedText = LockedText + 1, StillLockedText = 11520015;
    private const int SlotLockedText = 11520017, InstalledText = 11520018;
    private const float LockInterval = 2;

    [Bound] public Node nodeEquipItem = null!, nodeForgeLevel = null!, btnReInstall = null!, btnDecompose = null!, btnInstall = null!;
    [Bound] public Label labelName = null!, labelQuality = null!, labelEquipTypeName = null!;
    [Bound] public Label labelStrengthenLevel = null!, labelScore = null!;
    [Bound] public Label? labelPolishScore;
    [Bound] public Picture spriteQuality = null!;
    [Bound] public Toggle toggleLock = null!;
    [Bound] public EquipAttrItem baseAttrTemplate = null!, randomAttrTemplate = null!;
    [Bound] public Grid gridBaseAttrs = null!, gridRandomAttrs = null!;
    [Bound] public EquipSetList? setList;
    [Bound] public Node? nodeNoTags;

    /// <summary>Says from when on the piece can be worn.</summary>
    [Bound] public Label? labelNotYet;

    public EquipInfo equipInfo = null!;
    public EquipItem? equipItem;

    /// <summary>When the lock was last changed, in real seconds; 0 for never.</summary>
    public float lastOperateTime;

    /// <summary>How the score of a piece from the bag compares with that of the piece worn in its place.</summary>
    private string Comparison
    {
        get
        {
            if (equipInfo.OwnSlot is not { } slot) return "";
            if (slot.equipInfo is not { } worn) return $"[11614F]{DisplayLanguage.Pick("这里还空着", "This slot is empty")}[-]";
            return (equipInfo.GetScore(false) - worn.GetScore(false)) switch
            {
                > 0 and var more => $"[11614F]{DisplayLanguage.Pick("比身上的好", "Better by")} {more}[-]",
                0 => $"[8A3A26]{DisplayLanguage.Pick("和身上的一样", "As good as yours")}[-]",
                var less => $"[A01F26]{DisplayLanguage.Pick("不如身上的", "Worse by")} {-less}[-]",
            };
        }
    }

    /// <summary>Fills the grids anew with a piece's base attributes and tags. They may be the same grid.</summary>
    public static void ListAttrs(EquipInfo piece, (Grid Grid, EquipAttrItem Line) bases, (Grid Grid, EquipAttrItem Line) tags)
    {
        foreach (var line in bases.Grid.Node.Children.Union(tags.Grid.Node.Children).ToList()) line.Destroy();
        EquipAttrItem.RefreshBaseAttrs(piece.GetBaseAttrs(false), bases.Grid.Node, bases.Line);
        foreach (var tag in piece.randomTags) tags.Line.CopyTo(tags.Grid.Node).InitRandomAttr(tag, "{0}");
        bases.Grid.LayOut();
        tags.Grid.LayOut();
    }

    public virtual void RefreshPanel()
    {
        (equipInfo, var canInstall) = _data as EquipTipsPanelParam ?? new((EquipInfo)_data!, true);
        RefreshBaseInfo();
        RefreshAttrs();
        var isWorn = equipInfo.equipSlotID != 0;
        btnReInstall.Shown = canInstall && isWorn;
        btnDecompose.Shown = canInstall && !isWorn;
        btnInstall.Shown = btnDecompose.Shown;
        labelNotYet?.Text = btnInstall.Shown ? WhyNotYet() : "";
        foreach (var look in btnInstall.Below<Picture>()) look.Gray = labelNotYet is { Text: not "" };
        if (btnReInstall.Shown) btnReInstall.Below<RedPointItem>().FirstOrDefault()?.InitData(equipInfo.equipSlotID, autoUpdate: false);
    }

    public void RefreshBaseInfo()
    {
        (equipItem ??= EquipItem.CreateMute(nodeEquipItem)).Init(equipInfo);
        EquipBagView.SetEquipName(labelName, equipInfo, -1);
        EquipBagView.SetEquipQuality(labelQuality, spriteQuality, equipInfo.goodsID);
        EquipBagView.SetForgeLevel(equipInfo.OwnSlot?.forgeLevel ?? 0, nodeForgeLevel);
        EquipBagView.SetScores(equipInfo, labelStrengthenLevel, labelScore, labelPolishScore);
        if (equipInfo.equipSlotID == 0) labelPolishScore?.Text = Comparison;
        labelEquipTypeName.SetText(equipInfo.Row?.SubtypeNameID ?? 0);
        toggleLock.Set(equipInfo.isLock, tell: false);
        toggleLock.Node.Shown = BagVo.Instance.HasGoodsVO(equipInfo.UUID);
    }

    public void RefreshAttrs()
    {
        ListAttrs(equipInfo, (gridBaseAttrs, baseAttrTemplate), (gridRandomAttrs, randomAttrTemplate));

        // The tags of a piece that is only shown are not known yet.
        nodeNoTags?.Shown = equipInfo is { randomTags: [], UUID: not "" };
        if (equipInfo.Row is { } row) setList?.Show(row);
    }

    // If the piece's place is locked, too, the door alone would not let the player wear it.
    private string WhyNotYet() => EquipBagVo.Instance.GetSlotInfo(equipInfo.Row?.PlaceType ?? 0) is { isLocked: true } slot
        ? this.GetText(SlotLockedText, 0, slot.GetUnlockLevel()) : LockFunction.Instance.WhyLocked(ModuleType.EquipBagModule);

    [Op]
    public void OnClickLock()
    {
        if (lastOperateTime != 0 && Now.Real - lastOperateTime < LockInterval)
        {
            this.CreateTipsText(TooFastText);
            toggleLock.Set(equipInfo.isLock, tell: false);
            return;
        }
        lastOperateTime = Now.Real;
        if (toggleLock.Value == equipInfo.isLock) return;
        this.CreateTipsText(toggleLock.Value ? LockedText : UnlockedText);
        var bag = equipInfo.equipSlotID != 0 ? BagType.EquipPutOn : BagType.Equip;
        DispatchMethod.dispatchEvent(EquipmentEvents.CS_ITEM_LOCK, new ItemLockParam(equipInfo.UUID, toggleLock.Value, (int)bag));
    }

    [Op]
    public void OnClickReInstall()
    {
        CloseView("", 0);
        UIManager.Instance.OpenPanel(UIConfig.EquipInstallPanel, equipInfo.equipSlotID);
    }

    [Op]
    public void OnClickDecompose()
    {
        if (toggleLock.Value) this.CreateTipsText(StillLockedText);
        else Tips.CreateTipsBox(Recycle, EquipBagView.RecycleQuestion(equipInfo));

        void Recycle()
        {
            CloseView();
            DispatchMethod.dispatchEvent(EquipmentEvents.CS_EQUIP_DECOMPOSE, new List<string> { equipInfo.UUID });
        }
    }

    [Op]
    public void OnClickInstall()
    {
        var slot = EquipBagVo.Instance.GetSlotInfo(equipInfo.Row?.PlaceType ?? 0);
        if (slot is { isLocked: true })
        {
            Tips.CreateTipsText(this.GetText(SlotLockedText, 0, slot.GetUnlockLevel()));
            return;
        }
        if (LockFunction.Instance.IsLock(ModuleType.EquipBagModule, true) || slot == null) return;
        DispatchMethod.dispatchEvent(EquipmentEvents.CS_EQUIP_INSTALL, new EquipInstallParam(slot.slotID, equipInfo.UUID));
        CloseView();
        this.CreateTipsText(InstalledText);
    }

    [Op] public void OnClick() => CloseView();

    [Op] public void OnReInit() => RefreshPanel();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.EquipTipsPanel;

    protected override void RegistEvent() => Listen(EquipmentEvents.CC_ITEM_LOCK, _ => equipItem?.Init(equipInfo));

    protected override void OnInit() => RefreshPanel();
}
