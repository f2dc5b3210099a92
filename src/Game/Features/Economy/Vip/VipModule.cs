/*
 * Links the VIP screen to the server. Opening is in two steps: a request goes out, and the screen
 * appears only when the answer has been saved in VipVo. Chest and parcel answers follow the same
 * order, with the store or a tip first and then the events that make open views redraw. The flag
 * _isAskedFor spans the wait between request and answer.
 */
namespace Lantern.Game.Features.Economy;

/// <summary>Opens the VIP screen once the server has sent its state, fetches chests, and handles the answers about parcels.</summary>
public class VipModule : ModuleBase
{
    private const int FetchedText = 9055, NotFetchedText = 9059, ParcelText = 240002;

    [Lasts(One.Login)] private static bool _isAskedFor;

    /// <summary>The tier last asked for directly, not through the platform's payment.</summary>
    public int m_chargeID;

    /// <summary>The VIP screen is opening or open.</summary>
    public static bool IsRecharge => _isAskedFor || UIManager.Instance.GetPanel(UIConfig.VipView) != null;

    private static VipVo Store => VipVo.Instance;

    public override void addEvents()
    {
        Listen(EconomyEvents.VIP_MODEL_ADD, Open);
        // A page name sets the static tab choice, which the panel reads when it starts. Enum.Parse
        // throws on a name that is not in the enum.
        ModulesManager.Instance.AddPages(EconomyEvents.VIP_MODEL_ADD,
            page => VipPanel.vipPanelType = Enum.Parse<VipPanel.VipPanelType>(page));
        Listen(EconomyEvents.VIP_MODEL_REMOVE, Close);
        Listen(EconomyEvents.VIP_CS_Fetch, _ => Till.Analytics.Count(DataEyeReasonType.Vip领取, TriggerType.Vip领取次数));
        Listen(SdkEvents.VIP_CS_Charge, tier => m_chargeID = CommonTool.ToInt32(tier));
        Forward(SdkEvents.VIP_CS_Charge);
        Forward(EconomyEvents.VIP_CS_OpenUI);
        Forward(EconomyEvents.VIP_CS_Fetch);
        var open = IfAwaited(EconomyEvents.VIP_CS_OpenUI, _ => UIManager.Instance.OpenPanel(UIConfig.VipView));
        // Saving comes first, so that the screen reads the new state. The flag is cleared last
        // because IsRecharge depends on it. An answer that comes while the screen is neither
        // awaited nor open only updates the store.
        OnReply(EconomyEvents.VIP_SC_OpenUI_Ret, reply =>
        {
            Store.SaveDate(reply);
            if (IsRecharge) open(reply);
            _isAskedFor = false;
        });
        OnReply(EconomyEvents.VIP_SC_Update, Store.SaveDate);
        OnReply(EconomyEvents.VIP_CS_Fetch_Ret, OnFetched);
        OnReply(EconomyEvents.VIP_SC_Charge_Ret, OnCharged);
    }

    private static void Open(object? _)
    {
        // Close also clears the flag, so it has to come before the flag is set; the other way
        // round the answer would not open the screen.
        Close(null);
        _isAskedFor = true;
        DispatchMethod.dispatchEvent(EconomyEvents.VIP_CS_OpenUI);
    }

    private static void Close(object? _)
    {
        // Without this, an answer still on its way would open the screen after the player had
        // closed it.
        _isAskedFor = false;
        UIManager.Instance.ClosePanel(UIConfig.VipView);
    }

    /// <summary>
    /// The first field is 0 on failure. Otherwise the second carries the chest states and the third
    /// the level whose chest was fetched. The states are saved before the event, since the perks
    /// page redraws from the store.
    /// </summary>
    private void OnFetched(Reply reply)
    {
        if (reply.Int(0) == 0)
        {
            this.CreateTipsText(NotFetchedText);
            return;
        }
        this.CreateTipsText(FetchedText);
        Store.SaveChestType(reply.Text(1));
        DispatchMethod.dispatchEvent(EconomyEvents.UI_UPDATE_CHEST, reply.Int(2));
    }

    /// <summary>
    /// Field 0 is nonzero on success. The tier reported to analytics is the one remembered from the
    /// last charge event, not one from the reply.
    /// </summary>
    private void OnCharged(Reply reply)
    {
        var succeeded = reply.Int(0) != 0;
        if (succeeded)
        {
            this.CreateTipsText(ParcelText, 2);
            DispatchMethod.dispatchEvent(EconomyEvents.UI_UPDATE_VIP_DATA);
            DispatchMethod.dispatchEvent(EconomyEvents.CS_List_Req);
            Till.Analytics.TriggerTimes(TriggerType.充值次数);
            Till.Analytics.ChargeID("orderId", "iapId001", m_chargeID, CurrencyType.CNY, "google支付");
            // Lets the open question close itself, which it does only if its own parcel is now
            // among those taken.
            DispatchMethod.dispatchEvent(EconomyEvents.RechargeTipsClickView);
        }
        // The platform is told of failures too, but only if the reply has a sixth field to pass
        // on.
        if (reply.Count > 5) SDKManager.PayResult(reply.Text(5), succeeded);
    }
}
