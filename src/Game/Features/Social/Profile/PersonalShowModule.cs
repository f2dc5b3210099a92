/*
 * Stands between the screens and the server for everything about the own role. addEvents wires it
 * all: requests raised by screens go out through RoleManager.Request, some of them counted for the
 * analytics first, and replies are either stored, passed on under a second event name, or turned
 * into tips. Changes of the player's currencies are reported to the analytics as well. The only
 * state kept here is the last known number of peaches, which decides when the reminder is due.
 */
namespace Lantern.Game.Features.Social;

/// <summary>Carries the requests about the own role (profile, name, portrait, gift codes, purchases) and sets the clock.</summary>
public class PersonalShowModule : ModuleBase
{
    private const int RedeemedText = 11521104, SpentCodeText = 11521105, UnknownCodeText = 11521106;

    [Lasts(One.Login)] private int _peaches;

    private static DataEyeInfo Analytics => DataEyeInfo.Current;

    public override void addEvents()
    {
        Listen(SocialEvents.PersonalShow_MODEL_ADD, PersonalShowAdd);
        Listen(SocialEvents.PersonalShow_MODEL_REMOVE, PersonalShowMove);
        Listen(StoryEvents.CS_GetPlayerInfo, AskForProfile);
        Listen(SocialEvents.SC_GetPlayerInfo_Ret, OnProfile);
        Listen(SocialEvents.SC_GetServerInfo_Ret, OnServerTime);
        Listen(SocialEvents.SC_DebugPrint, values => MyDebug.PrintError(values, "服务器打印"));

        // The screen raises the same name that is then used for the request, so the event
        // CS_Rename is the local wish and the request CS_Rename the message.
        Listen(SocialEvents.CS_Rename, name => SendCounted(SocialEvents.CS_Rename, DataEyeReasonType.改名, TriggerType.改名次数, $"{name}"));
        Listen(SocialEvents.CS_ChangePicture, id => RoleManager.Request(SocialEvents.CS_ChangePicture, CommonTool.ToInt32(id)));
        Listen(SocialEvents.Backstage_CS_Exchange, code => RoleManager.Request(SocialEvents.Backstage_CS_Exchange, $"{code}"));
        Listen(EconomyEvents.CS_BuyGold, BuyGold);
        Listen(EconomyEvents.CS_BuyPhyPower, BuyStamina);
        Listen(EconomyEvents.CS_BuyFightCount, BuyFights);

        // These replies need no work here. Screens listen for the second name and receive the
        // reply's values as they came.
        PassOn(SocialEvents.SC_Rename_Ret, SocialEvents.PersonalReName);
        PassOn(SocialEvents.SC_ChangePicture_Ret, SocialEvents.PersonalReHead);
        PassOn(EconomyEvents.SC_BuyGold_Ret, EconomyEvents.ReSet_UI_CS_BuyGold);
        PassOn(EconomyEvents.SC_BuyPhyPower_Ret, EconomyEvents.ResetPowerView_CS_BuyPhyPower);
        Listen(EconomyEvents.SC_BuyFightCount_Ret, OnFightsBought);
        Listen(SocialEvents.Backstage_SC_Exchange_Ret, OnRedeemed);

        Listen(PropIDType.PLAYER_GOLD, _ => Analytics.ChangeGold());
        Listen(PropIDType.PLAYER_MONEY, _ => Analytics.ChangeGem());
        Listen(PropIDType.PLAYER_ARENA_COIN, _ => Analytics.ChangeArenaCoin());
        Listen(PropIDType.PLAYER_POWER, _ =>
        {
            Analytics.ChangPower();
            RemindOfPeaches();
        });
        Listen(PropIDType.PLAYER_GUILDCONTRIBUTION, _ => Analytics.ChangeGuildContributton());
        Listen(PropIDType.PLAYER_EXCHANGE_GOLD, _ => Analytics.ChangeExchangeGold());
    }

    public void PersonalShowAdd(object? _) => UIManager.Instance.OpenPanel(UIConfig.PersonalShowView);

    /// <summary>The window is closing, or other code wants it closed.</summary>
    public void PersonalShowMove(object? _) => UIManager.Instance.ClosePanel(UIConfig.PersonalShowView);

    // Peaches stand for stamina. The reminder comes once, when they reach their cap.
    private void RemindOfPeaches()
    {
        // The old count is taken before the field is overwritten, since the test below compares
        // the two.
        var (player, before) = (RoleManager.Instance, _peaches);
        _peaches = player.GetPower();
        var cap = TopbarPanel.PowerCap(player.GetLevel());
        // Only a step from one below the cap to the cap counts: with a cap of 120, 119 to 120
        // reminds, while 118 to 120 and 121 to 120 do not. The test for more than 0 passes over
        // the first reading, when the field still holds its initial 0.
        if (PersonalOptions.IsPhysical && before > 0 && before == cap - 1 && _peaches == cap)
            DisplayLanguage.Tip("桃子满了，出去走走吧。", "Your peaches are full. Time for a walk.");
    }

    private static void AskForProfile(object? _)
    {
        // Without a role entity nothing is asked, and the caller gets no notice of it.
        if (RoleManager.Instance.entity != null) RoleManager.Request(StoryEvents.CS_GetPlayerInfo);
    }

    private static void OnProfile(object? reply)
    {
        // A reply that is no list is dropped. Otherwise the profile is stored before the event is
        // raised, so listeners can read it from PersonalShowVo as well as from the values.
        if (reply is not List<object> values) return;
        MyDebug.Print(values, "回复个人信息");
        PersonalShowVo.Instance.SetInfo(values);
        DispatchMethod.dispatchEvent(SocialEvents.PersonalOpenPersonal, values);
    }

    private static void OnServerTime(object? reply)
    {
        MyDebug.Print(reply, "系统时间戳");
        // The clock is set only when the first element is a double or a long; with an empty list
        // or another type it stays as it was. Fractions are rounded, so 10.6 becomes 11.
        if (reply is List<object> and [(double or long) and var seconds, ..]) SystemTime.time = Math.Round(Convert.ToDouble(seconds));
    }

    // The mode is 0 when a dialog only asks for the price, 1 when it buys.
    private static void BuyGold(object? mode) =>
        SendCounted(EconomyEvents.CS_BuyGold, DataEyeReasonType.金币兑换, TriggerType.金币兑换次数, CommonTool.ToInt32(mode));

    private static void BuyStamina(object? mode) =>
        SendCounted(EconomyEvents.CS_BuyPhyPower, DataEyeReasonType.购买体力, TriggerType.购买体力次数, CommonTool.ToInt32(mode));

    private static void BuyFights(object? order)
    {
        // Exactly two numbers are expected, the mode and then the level. Anything else sends and
        // counts nothing.
        if (order is not (IList<int> and [var mode, var levelId])) return;
        SendCounted(EconomyEvents.CS_BuyFightCount, DataEyeReasonType.重置关卡战斗次数, TriggerType.重置关卡战斗次数, mode, levelId);
    }

    private static void OnFightsBought(object? reply)
    {
        // The first event goes out for every reply. The detail page is refreshed, and the dialog
        // told to close, only while m_resetFightCount is set, in that order.
        DispatchMethod.dispatchEvent(EconomyEvents.ResetFightView_CS_BuyPhyPower, reply);
        if (!LevelSelectModelVo.Instance.m_resetFightCount) return;
        DispatchMethod.dispatchEvent(LevelDetailPage.ResetFightCount);
        DispatchMethod.dispatchEvent(EconomyEvents.ResetFightView_Close);
    }

    private void OnRedeemed(object? reply)
    {
        if (reply is not (List<object> and [var code, ..])) return;
        // The first element is the result code. 0, -2 and -1 have texts of their own; another code
        // gives null, and then neither a tip nor an event follows. Only 0 raises Successful, which
        // lets personalGift close.
        int? text = CommonTool.ToInt32(code) switch { 0 => RedeemedText, -2 => SpentCodeText, -1 => UnknownCodeText, _ => null };
        if (text != null) Tips.CreateTipsText(this.GetText(text.Value));
        if (text == RedeemedText) DispatchMethod.dispatchEvent(personalGift.Successful);
    }

    /// <summary>
    /// Counting happens as the request is sent, whatever the server answers later.
    /// </summary>
    private static void SendCounted(string request, DataEyeReasonType reason, TriggerType trigger, params object[] arguments)
    {
        Analytics.Count(reason, trigger);
        RoleManager.Request(request, arguments);
    }

    private void PassOn(string reply, string notice) => Listen(reply, values => DispatchMethod.dispatchEvent(notice, values));
}
