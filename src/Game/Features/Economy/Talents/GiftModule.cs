namespace Lantern.Game.Features.Economy;

/// <summary>Carries the requests about talents; every answer is the whole list.</summary>
public class GiftModule : ModuleBase
{
    public const string Template = "GiftView@01";

    public override void addEvents()
    {
        Screen(Template, EconomyEvents.Gift_MODEL_ADD, EconomyEvents.Gift_MODEL_REMOVE);
        Listen(EconomyEvents.Talent_CS_StartUpdate, _ => Note(TriggerType.天赋升级次数, "天赋升级"));
        Listen(EconomyEvents.Talent_CS_ImmediatelyUpdate, _ => Note(TriggerType.天赋加速次数, "天赋冷却"));
        Forward(EconomyEvents.Talent_CS_OpenUI);
        Forward(EconomyEvents.Talent_CS_StartUpdate);
        Forward(EconomyEvents.Talent_CS_ImmediatelyUpdate);
        Forward(EconomyEvents.Talent_CS_EndUpdate);
        OnList(EconomyEvents.Talent_SC_OpenUI_Ret, EconomyEvents.GiftPanelOpenTalent);
        OnList(EconomyEvents.Talent_SC_StartUpdate_Ret, EconomyEvents.GIFTPANELCLICKITEM);
        OnList(EconomyEvents.Talent_SC_ImmediatelyUpdate_Ret, EconomyEvents.GIFTPANELCLICKITEM);
        OnList(EconomyEvents.Talent_SC_EndUpdate_Ret, EconomyEvents.GIFTPANELCLICKITEM);
    }

    private static void Note(TriggerType trigger, string reason)
    {
        Till.Analytics.Count(DataEyeReasonType.天赋系统升级加速, trigger);
        GameSystem.getInstance()?.AddGoldChangeReason(reason);
    }

    // An answer that comes after the screen has closed must not start the countdown again.
    private void OnList(string reply, string notice) => OnReply(reply, values =>
    {
        if (UIManager.Instance.GetPanel(Template) == null || !values.Text(0).Contains(',')) return;
        GiftModuleVo.Instance.UpdataInfo(values.Text(0));
        DispatchMethod.dispatchEvent(notice);
    });
}
