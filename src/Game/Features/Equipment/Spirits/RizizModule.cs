/*
 * Joins the heart spirits' screen to the server: CS_ events become requests, and replies return as
 * UI_ events, tips and sounds. Carrying builds its own request, because the place comes from the
 * store, while smelting and hardening go through Serve. The replies to those two name an item by
 * UUID, and the handlers look it up in the bag, so it must be there by then.
 */
namespace Lantern.Game.Features.Equipment;

/// <summary>Opens the heart spirits' screen, sends its requests and hands it the answers.</summary>
public class RizizModule : ModuleBase
{
    public const int TooFewCoinsText = 9033, ErrorsText = 60007, AtItsBestPart = 5;

    private const int FirstError = -70, CarryMode = 1;
    private const float RewardDelay = 0.2f;

    private static RizizModelVo Store => RizizModelVo.Instance;
    private static DataEyeInfo Analytics => DataEyeInfo.Current;

    public override void addEvents()
    {
        Screen(UIConfig.RizizView, EquipmentEvents.RIZIZ_MODEL_ADD, EquipmentEvents.RIZIZ_MODEL_REMOVE);
        ListenFor<SpiritVO>(EquipmentEvents.CS_SetCarrySpirit, SetCarrySpiritReq);
        OnReply(EquipmentEvents.SC_SetCarrySpirit, OnCarried);
        Serve(EquipmentEvents.CS_SmeltSpirits, EquipmentEvents.SC_SmeltSpirits, OnSmelted, then: EquipmentEvents.UI_SmeltSpirits,
            before: _ => Analytics.SetReason(DataEyeReasonType.心灵熔炼));
        Serve(EquipmentEvents.CS_HardenSpirit, EquipmentEvents.SC_HardenSpirit, OnHardened,
            before: _ => Analytics.SetReason(DataEyeReasonType.心灵磨砺));
        OnPush(EquipmentEvents.SC_SpiritErrcode, OnError);
    }

    public override void revert() => UIManager.Instance.ClosePanel(UIConfig.RizizView);

    private static void SetCarrySpiritReq(SpiritVO spirit)
    {
        // The event brings only the spirit; the place is the one selected at this moment. With
        // none selected, nothing is sent.
        if (Store.curCarrySelectedSlot is { } slot)
            RoleManager.Request(EquipmentEvents.CS_SetCarrySpirit, slot.slotPos, spirit.UUID, CarryMode);
    }

    private static void OnCarried(Reply reply)
    {
        // Any other code is dropped without an event, so the page is not refreshed.
        if (reply.Text(0) is ("1" or "2" or "3") and var code)
            DispatchMethod.dispatchEvent(EquipmentEvents.UI_SetCarrySpirit, new List<string> { code, reply.Text(1) });
    }

    private static void OnSmelted(Reply reply)
    {
        // The new item's UUID stands at index 5, the number of places in the pot. The pot is
        // emptied below even if the item is not found.
        if (BagVo.Instance.GetGoodsVO(reply.Text(RizizModelVo.SmeltSlots)) is { } made)
        {
            Tips.CreateTipsGoods(made, RewardDelay);
            Analytics.SuccessfulUeseItem();
        }
        Store.FreshSmeltSlots();
    }

    private static void OnHardened(Reply reply)
    {
        // Without the item in the bag there is no sound and no event. UI_HardenSpirit is sent from
        // here because it has to carry the spirit.
        if (BagVo.Instance.GetGoodsVO(reply.Text(1)) is not { } hardened) return;
        DispatchMethod.dispatchEvent(RhythmEvents.SOUND_UI, UISoundType.Polish);
        DispatchMethod.dispatchEvent(EquipmentEvents.UI_HardenSpirit, hardened as SpiritVO);
        Analytics.SuccessfulUeseItem();
    }

    // The codes count down from the first one, while the parts of the text count up from 0.
    private static void OnError(Reply reply)
    {
        // Code -74 gives -70 + 74 = 4, which shows part 4 of the text; -71 gives 1, shown with the
        // sound of lack; -72 gives 2, which has the coins' text instead. Results outside 0 to 5
        // show nothing.
        switch (FirstError - reply.Int(0))
        {
            case (0 or 4 or 5) and var part: Store.CreateTipsText(ErrorsText, part); break;
            case (1 or 3) and var part: RizizModelVo.Lack(ErrorsText, part); break;
            case 2: RizizModelVo.Lack(TooFewCoinsText); break;
        }
    }
}
