namespace Lantern.Game.Features.Campaign;

/// <summary>An artifact at the level that the player has; quality 0 is not bought yet.</summary>
public sealed record HangUpArtifactItemInfo(ArtifactDBNode Row, bool Isequipping)
{
    public ItemDBNode Item => ConfigManager.Instance.GetItemDBNodeByID(Row.EquipmentId)!;
    public string name => this.GetText(Item.nameID);
    public bool IsUnLock => Row.quality == 0;
    public bool IsMax => Row.promoteID == 0;

    /// <summary>What it does, and by how much now and at its next level.</summary>
    public string ItemDes => $"{this.GetText(Item.descriptionID)} {Share(Row)}"
        + (IsMax ? "" : $" [11614F]→ {Share(ConfigManager.Instance.GetArtifactDBNodeById(Row.promoteID)!)}[-]");

    private static string Share(ArtifactDBNode row) => $"+{100 * (row.fightChance + row.speedChance + row.treasureChance):0}%";
}

/// <summary>An artifact in the discovery's list, to buy, raise, take along or leave at home.</summary>
public class HangUpArtifactItem : PoolItemBase
{
    private const int TooPoorText = 9034, BoughtText = 66035, BuyText = 66036, RaisedText = 66037, RaiseText = 66038, TakenText = 66039, AwayText = 66040;
    private const int Buy = 1, Equip = 2, Raise = 3, Remove = 4;

    [Bound] public Picture m_row = null!, m_icon = null!, m_border = null!;
    [Bound] public Label m_name = null!, m_itemDes = null!, m_price = null!, m_installText = null!;
    [Bound] public Node m_Upgrade_btn = null!, m_Install_btn = null!, m_max = null!;
    public HangUpArtifactItemInfo ItemInfo = null!;

    public override void SetInit(object obj)
    {
        var artifact = ItemInfo = (HangUpArtifactItemInfo)obj;
        Node.Name = $"Artifact{artifact.Row.place}";
        m_row.Name = artifact.Isequipping ? "row_own" : "row";
        m_border.Name = artifact.IsUnLock ? "itemGray" : $"item{artifact.Row.quality - 1}";
        (m_icon.Image, m_icon.Gray) = (GoodsLook.Icon(artifact.Item), artifact.IsUnLock);
        (m_name.Text, m_itemDes.Text, m_price.Text) = (artifact.name, artifact.ItemDes, $"{artifact.Row.needDo}");
        m_installText.Text = artifact.Isequipping ? DisplayLanguage.Pick("放下", "Put back") : DisplayLanguage.Pick("带上", "Take");
        (m_Upgrade_btn.Shown, m_max.Shown, m_Install_btn.Shown) = (!artifact.IsMax, artifact.IsMax, !artifact.IsUnLock);
    }

    [Op]
    public void Btn_OnUnLock()
    {
        var (artifact, row) = (ItemInfo, ItemInfo.Row);
        if (artifact.Isequipping && IsAway()) return;
        if (!CommonFunction.IsDiamond(row.needDo))
        {
            Tips.CreateTipsText(this.GetText(TooPoorText));
            return;
        }
        Tips.CreateTipsBox(Pay, this.GetText(artifact.IsUnLock ? BuyText : RaiseText, 0, row.needDo, artifact.name));

        void Pay()
        {
            RoleManager.Request(CampaignEvents.CS_OwnerDiscoveryEquip, row.EquipmentId, artifact.IsUnLock ? Buy : Raise);
            Tips.CreateTipsText(artifact.GetText(artifact.IsUnLock ? BoughtText : RaisedText));
        }
    }

    [Op]
    public void Btn_OnEquip()
    {
        if (IsAway()) return;
        RoleManager.Request(CampaignEvents.CS_OwnerDiscoveryEquip, ItemInfo.Row.EquipmentId, ItemInfo.Isequipping ? Remove : Equip);
        if (!ItemInfo.Isequipping) Tips.CreateTipsText(this.GetText(TakenText));
    }

    private bool IsAway()
    {
        if (HangUpModeleVo.Instance.IsDisConvey) Tips.CreateTipsText(this.GetText(AwayText));
        return HangUpModeleVo.Instance.IsDisConvey;
    }
}
