namespace Lantern.Game.Features.Equipment;

/// <summary>Opens the heart spirits' screen, sends its requests and hands it the answers.</summary>
public class RizizModule : ModuleBase
{
    public const int TooFewCoinsText = 9033;

    private const int ErrorsText = 60007, FirstError = -70, CarryMode = 1;
    private const float RewardDelay = 0.2f;

    private static RizizModelVo Store => RizizModelVo.Instance;
    private static DataEyeInfo Analytics => PersonalShowVo.Instance.m_DataEyeInfo;

    private (string Name, MethodDelgate Handler)[] Handlers => field ??=
    [
        (EquipmentEvents.RIZIZ_MODEL_ADD, _ => UIManager.Instance.OpenPanel(UIConfig.RizizView)),
        (EquipmentEvents.RIZIZ_MODEL_REMOVE, _ => UIManager.Instance.ClosePanel(UIConfig.RizizView)),
        (EquipmentEvents.CS_SetCarrySpirit, SetCarrySpiritReq),
        (EquipmentEvents.CS_SmeltSpirits,
            values => Send(EquipmentEvents.CS_SmeltSpirits, DataEyeReasonType.心灵熔炼, [.. (List<object>)values!])),
        (EquipmentEvents.CS_HardenSpirit, uuid => Send(EquipmentEvents.CS_HardenSpirit, DataEyeReasonType.心灵磨砺, [uuid!])),
        (EquipmentEvents.SC_SetCarrySpirit, OnCarried),
        (EquipmentEvents.SC_SmeltSpirits, OnSmelted),
        (EquipmentEvents.SC_HardenSpirit, OnHardened),
        (EquipmentEvents.SC_SpiritErrcode, OnError),
    ];

    public override void addEvents()
    {
        foreach (var (name, handler) in Handlers) DispatchMethod.registerEvent(name, handler);
    }

    public override void removeEvents()
    {
        foreach (var (name, handler) in Handlers) DispatchMethod.removeEvent(name, handler);
    }

    public override void revert()
    {
        Store.Revert();
        UIManager.Instance.ClosePanel(UIConfig.RizizView);
    }

    private static string ValueOf(object? reply, int index) => $"{(reply as List<object>)?.ElementAtOrDefault(index)}".TrimEnd('\0');

    private static void Send(string request, DataEyeReasonType reason, object[] values)
    {
        Analytics.SetReason(reason);
        RoleManager.Request(request, values);
    }

    private static void SetCarrySpiritReq(object? payload)
    {
        if (payload is SpiritVO spirit && Store.curCarrySelectedSlot is { } slot)
            RoleManager.Request(EquipmentEvents.CS_SetCarrySpirit, slot.slotPos, spirit.UUID, CarryMode);
    }

    private static void OnCarried(object? reply)
    {
        if (ValueOf(reply, 0) is ("1" or "2" or "3") and var code)
            DispatchMethod.dispatchEvent(EquipmentEvents.UI_SetCarrySpirit, new List<string> { code, ValueOf(reply, 1) });
    }

    private static void OnSmelted(object? reply)
    {
        if (BagVo.Instance.GetGoodsVO(ValueOf(reply, RizizModelVo.SmeltSlots)) is { } made)
        {
            Tips.CreateTipsGoods(made, RewardDelay);
            Analytics.SuccessfulUeseItem();
        }
        Store.FreshSmeltSlots();
        DispatchMethod.dispatchEvent(EquipmentEvents.UI_SmeltSpirits);
    }

    private static void OnHardened(object? reply)
    {
        if (BagVo.Instance.GetGoodsVO(ValueOf(reply, 1)) is not { } hardened) return;
        DispatchMethod.dispatchEvent(RhythmEvents.SOUND_UI, UISoundType.Polish);
        DispatchMethod.dispatchEvent(EquipmentEvents.UI_HardenSpirit, hardened as SpiritVO);
        Analytics.SuccessfulUeseItem();
    }

    // The codes count down from the first, and the parts of their text up.
    private static void OnError(object? reply)
    {
        switch (FirstError - ColumnText.IntOrZero(ValueOf(reply, 0)))
        {
            case (0 or 4 or 5) and var part: Store.CreateTipsText(ErrorsText, part); break;
            case (1 or 3) and var part: RizizModelVo.Lack(ErrorsText, part); break;
            case 2: RizizModelVo.Lack(TooFewCoinsText); break;
        }
    }
}
