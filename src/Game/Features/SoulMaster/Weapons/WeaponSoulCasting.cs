namespace Lantern.Game.Features.SoulMaster;

/// <summary>What casting the soul that it is opened with takes, and the button that does it.</summary>
public class WeaponSoulCasting : UIBaseView
{
    private const int TooFewText = 11500060, FirstIsAGift = 1;

    [Bound] public Picture m_Weapon = null!;
    [Bound] public Label m_SoulName = null!, m_MaterialNum = null!;
    [Bound] public ItemIcon m_MaterialIcon = null!;
    [Bound] public Node m_CastingBtn = null!, m_NotCastingBtn = null!;

    private SoulVo m_Soulvo => (SoulVo)_data!;

    [Op]
    public void OnClickCasting()
    {
        OnClose();
        WeaponSoulVo.Instance.CS_SOUL_WEAPON_MAKE(m_Soulvo);
    }

    /// <summary>Says where to get shards or, before the first soul, the box that it comes in.</summary>
    [Op]
    public void OnClickNotCasting() =>
        this.CreateTipsText(TooFewText, WeaponSoulVo.Instance.GetAllSoulCastNum() == 0 ? FirstIsAGift : 0);

    [Op] public override void OnClose() => CloseView(delayTime: 0);

    protected override void OnAwake() => m_UIBaseType = UIBaseType.WeaponSoulCasting;

    protected override void OnInit()
    {
        var (owned, needed) = (m_Soulvo.CastConsumeAll, m_Soulvo.CastConsumeNum);
        (m_Weapon.Name, m_SoulName.Text) = (m_Soulvo.soulDB!.Image01, m_Soulvo.Name);
        m_MaterialIcon.Init(GoodsVO.Of(m_Soulvo.ConsumeGood.goodsID, -1));
        m_MaterialNum.Text = Till.Share(owned, needed);
        (m_CastingBtn.Shown, m_NotCastingBtn.Shown) = (owned >= needed, owned < needed);
    }
}
