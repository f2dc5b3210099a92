namespace Lantern.Game.Features.Partners;

/// <summary>Takes the answer of a draw to the screen that shows it.</summary>
public class PickCardView(PickCardModule module) : ViewBase<PickCardModule>(module)
{
    /// <summary>What the player reads when new partners go to the mail.</summary>
    public static string NoRoomText =>
        DisplayLanguage.Pick("英灵背包已满，奖励通过邮件发放", "There is no room for more partners. The rest comes by mail.");

    private static PickCardRet Result => PickCardVo.Instance.PickCardRet;

    public static void ShowPickCardRetResult(PickCardRetResult code)
    {
        int? text = code switch
        {
            PickCardRetResult.Locked => 11000064,
            PickCardRetResult.Max => 11000065,
            PickCardRetResult.ItemNotEnough => 11000066,
            PickCardRetResult.NotPickFirstOne => 11520063,
            _ => null,
        };
        if (text != null) code.CreateTipsText(text.Value);
    }

    /// <summary>Makes a draw. Gems are spent only after the player has confirmed it; tickets and free draws need no question.</summary>
    /// <param name="drawn">Called when the draw has been asked for.</param>
    public static void AskAndPickCard(bool isOne, Action? drawn = null)
    {
        var args = new PickCardRequestArgs(isOne);
        if (PickCardModule.CanPickCard(args) != PickCardRetResult.Success
            || PickCardModule.PriceOf(args) is not { id: GoodsID.Diamond } price)
        {
            Draw();
            return;
        }
        Tips.CreateTipsBox(Draw, DisplayLanguage.Pick("票不够，用宝石招募？", "Not enough tickets. Draw with gems?"))
            .SetItemIcon(price.id, price.num);

        void Draw()
        {
            if (TryPickCard(isOne)) drawn?.Invoke();
        }
    }

    /// <summary>Asks for a draw and answers true, or tells the player why there can be none.</summary>
    public static bool TryPickCard(bool isOne)
    {
        var code = PickCardModule.CanPickCard(new PickCardRequestArgs(isOne));
        if (code == PickCardRetResult.Success) DispatchMethod.dispatchEvent(PartnersEvents.CS_PICKCARD, new PickCardRequestArgs(isOne));
        else ShowPickCardRetResult(code);
        return code == PickCardRetResult.Success;
    }

    /// <summary>What came with the last draw besides its cards.</summary>
    public static List<string> RewardLines()
    {
        List<string> lines = Result.isExceedMaxCapacity ? [NoRoomText] : [];
        foreach (var item in (Result.decomposeRewards ?? []).Concat(Result.pickCardRewards ?? []))
        {
            if (ConfigManager.Instance.GetItemDBNodeByID(item.id) is { } row)
                lines.Add(string.Format(DisplayLanguage.Pick("获得{0} X{1}", "You got {0} X{1}"), row.GetText(row.nameID), item.num));
        }
        return lines;
    }

    public override void addEvents()
    {
        Listen(PartnersEvents.CC_OPEN_MAIN, OnOpenMainPanel);
        Listen(PartnersEvents.CC_PICKCARD_RET, OnPickCardRet);
    }

    private static void OnOpenMainPanel(object? open)
    {
        if (open is true) UIManager.Instance.OpenPanel(UIConfig.PickCardPanel);
        else UIManager.Instance.ClosePanel(UIConfig.PickCardPanel);
    }

    private static void OnPickCardRet(object? _)
    {
        if (Result.retCode != PickCardRetResult.Success)
        {
            ShowPickCardRetResult(Result.retCode);
            return;
        }

        // A chosen partner does not come out of the chest, so there is no animation to wait for.
        if (Result is { poolID: PickCardModule.PlayerChoosePoolId, pickCardData: [var chosen, ..] })
        {
            PickCardResultDisplayPanel.Open(chosen.heroId, playTween: false);
            if (PartnerBagVo.Instance.TextOfWhoComesAlong(chosen.heroId) is { } text) Tips.CreateTipsText(text);
        }
        if (Result.poolID is not (PickCardModule.FirstOnePoolId or PickCardModule.FirstTenPoolId or PickCardModule.CommonPoolId)) return;
        var wait = PickCardVo.Instance.isSkipAnimation ? 0 : PickCardPanel.EffectSeconds;
        DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(OpenResult, DelayFixed.getInstance.Node, wait);
    }

    private static void OpenResult()
    {
        // If the player has set out meanwhile, the cards must not cover the fight. Those who were drawn are in the roster.
        if (LoadingView.isShow || ScreenElements.getInstance != null) return;
        UIManager.Instance.ClosePanel(UIConfig.PickCardResultPanel);
        UIManager.Instance.OpenPanel(UIConfig.PickCardResultPanel);
    }
}
