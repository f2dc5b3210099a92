namespace Lantern.Game.Features.Equipment;

/// <summary>A row of the carry page: a spirit, what it gives, and the button that carries it or takes it off.</summary>
public class RizizSpiritItem : RizizSpiritItemBase
{
    private const int CarryText = 9003, TakeOffText = 9014;

    [Bound] public Label m_NameLab = null!, m_EffectLab = null!, m_UseBtnLab = null!;
    [Bound] public Node m_button = null!;

    public override void SetData(SpiritVO? spirit, bool isSelect = false)
    {
        base.SetData(spirit, isSelect);
        if (spirit == null) return;
        EquipBagView.SetEquipName(m_NameLab, spirit.goodsID);
        m_EffectLab.Text = spirit.Gift;
        var isCarried = spirit.equipSlotID > 0;
        m_UseBtnLab.SetText(isCarried ? TakeOffText : CarryText);
        m_UseBtnLab.Color = GameColor.Static_GetButtonLabelColor(isCarried ? 1 : 0);
    }

    /// <summary>The tutorial finds the button by this name.</summary>
    public void SetGuideBtnName(int number) => m_button.Name = "EquipBtn_" + number;

    [Op]
    public void OnClickEquipButton()
    {
        DispatchMethod.dispatchEvent(RhythmEvents.SOUND_UI, UISoundType.Wear);
        var store = RizizModelVo.Instance;
        if (store.GetCarrySlotInfo(spiritVO!.equipSlotID) is { } own) store.curCarrySelectedSlot = own;
        if (store.CheckCarryOnCondition(store.curCarrySelectedSlot!))
            DispatchMethod.dispatchEvent(EquipmentEvents.CS_SetCarrySpirit, spiritVO);
    }
}
