namespace Lantern.Game.Items;

/// <summary>The three partners of a choose-one gift; the one in the middle can be taken.</summary>
public class PickCardSelectHeroPanel : SelectPanel
{
    [Op]
    public override void ClickOther()
    {
        if (SelectGift is not { } gift) return;
        var key = gift.GetGiftGoodsDic()[_selectedIndex].Key;
        Tips.CreateTipsBox(Take, DisplayLanguage.Pick("是否确认选择该英灵？", "Do you want this partner?"));

        void Take()
        {
            Node.Destroy();
            BagVo.Instance.CS_OPEN_ANY_SELECT_GIFT(gift, 1, new GoodUse(gift, GoodAbilityType.Optional, 1, new() { [key] = 1 }));
            DispatchMethod.dispatchEvent(ItemsEvents.CC_BAG_SECOND_CLOSE);
        }
    }

    protected override void OnAwake() => m_UIBaseType = UIBaseType.PartnerSelectPanel;
}
