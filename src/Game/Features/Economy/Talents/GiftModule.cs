namespace Lantern.Game.Features.Economy;

/// <summary>Carries the requests about talents; every answer is the whole list.</summary>
public class GiftModule : EconomyModule
{
    public const string Template = "GiftView@01";

    public override void addEvents()
    {
        OpenAndClose(Template, Ev.Gift_MODEL_ADD, Ev.Gift_MODEL_REMOVE);
        Listen(Ev.Talent_CS_StartUpdate, _ => Till.Analytics.Count(DataEyeReasonType.天赋系统升级加速, TriggerType.天赋升级次数));
        Listen(Ev.Talent_CS_ImmediatelyUpdate, _ => Till.Analytics.Count(DataEyeReasonType.天赋系统升级加速, TriggerType.天赋加速次数));
        Forward(Ev.Talent_CS_OpenUI);
        Forward(Ev.Talent_CS_StartUpdate);
        Forward(Ev.Talent_CS_ImmediatelyUpdate);
        Forward(Ev.Talent_CS_EndUpdate);
        OnList(Ev.Talent_SC_OpenUI_Ret, Ev.GiftPanelOpenTalent);
        OnList(Ev.Talent_SC_StartUpdate_Ret, Ev.GIFTPANELCLICKITEM);
        OnList(Ev.Talent_SC_ImmediatelyUpdate_Ret, Ev.GIFTPANELCLICKITEM);
        OnList(Ev.Talent_SC_EndUpdate_Ret, Ev.GIFTPANELCLICKITEM);
    }

    // An answer that comes after the screen has closed must not start the countdown again.
    private void OnList(string reply, string notice) => OnReply(reply, values =>
    {
        if (UIManager.Instance.GetPanel(Template) == null || !values.Text(0).Contains(',')) return;
        GiftModuleVo.Instance.UpdataInfo(values.Text(0));
        DispatchMethod.dispatchEvent(notice);
    });
}
