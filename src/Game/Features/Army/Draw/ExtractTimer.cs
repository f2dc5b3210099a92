namespace Lantern.Game.Features.Army;

/// <summary>The button of one draw. It says that the draw is free, or how long until then and what it costs now.</summary>
public class ExtractTimer : Component
{
    private const int FreeText = 9947, NotYetText = 80009, ReadyText = 66031;
    private const float RollWait = 1, RollSeconds = 1.5f;

    /// <summary>0 draws one soldier, 1 ten soldiers, 2 one piece of equipment, 3 ten pieces.</summary>
    public int draw;

    [Bound] public Label Time = null!, Gold = null!;

    /// <summary>Shown while the draw waits: the clock, and the gem beside the price.</summary>
    [Bound] public Node Clock = null!;

    private int _shown = -1;

    // The countdown after an order has ended a wait: the seconds before it starts, the number that it shows, and how fast that falls.
    private float RollAnimationTimer, RollAnimationValue, RollAnimationDeltaValue;

    private static ExtractCountDown Waits => ExtractCountDown.Instance;

    /// <summary>The draw is free, or the player has enough gems for it.</summary>
    public bool IsWithinReach => RoleManager.Instance.GetMoney() >= Price(Waits.SecondsLeft(draw));

    [Op]
    public void OnExtracat()
    {
        if (!Waits.IsServer) this.CreateTipsText(NotYetText);
        else if (Waits.SecondsLeft(draw) == 0) Ask(ArmyEvents.CARD_CS_PICKCARD_FREE);
        else
        {
            Tips.CreateTipsBox(() =>
            {
                if (IsGold()) Ask(ArmyEvents.CARD_CS_PICKCARD);
            }, DisplayLanguage.Pick("还没到免费的时候。花宝石先来一次？", "It is not free yet. Draw now, for gems?"))
                .SetItemIcon(GoodsID.Diamond, Price(Waits.SecondsLeft(draw)));
        }
    }

    /// <summary>An order has ended the wait: the button counts the old time down to 0.</summary>
    public void RollAnimation(int seconds) =>
        (RollAnimationTimer, RollAnimationValue, RollAnimationDeltaValue) = (RollWait, seconds, seconds / RollSeconds);

    protected override void OnFrame()
    {
        if (!Waits.IsServer) return;
        if (RollAnimationValue > 0)
        {
            RollAnimation();
            return;
        }
        Show(Waits.SecondsLeft(draw));
    }

    private void RollAnimation()
    {
        if (RollAnimationTimer > 0) RollAnimationTimer -= Now.RealStep;
        else RollAnimationValue -= RollAnimationDeltaValue * Now.RealStep;
        Show((int)Math.Max(RollAnimationValue, 0));
        if (RollAnimationValue <= 0) this.CreateTipsText(ReadyText);
    }

    private int Price(int seconds) => draw < 2 ? ExtractModuleVo.IntChooswGold2(seconds) : ExtractModuleVo.IntChooswGold(seconds);

    /// <summary>The player can pay what the wait costs now.</summary>
    private bool IsGold() => Till.Covers(PriceType.diamond, Price(Waits.SecondsLeft(draw)));

    private void Ask(string request)
    {
        Till.Analytics.SetReason(DataEyeReasonType.十连抽抽奖);         // the gems are gone before the answer comes
        RoleManager.Request(request, draw / 2 + 1, draw % 2 + 1);
    }

    private void Show(int left)
    {
        if (left == _shown) return;
        _shown = left;
        Clock.Shown = left > 0;
        var wait = CommonFunction.IntChooseTime(left);
        Time.Text = left > 0 ? DisplayLanguage.Pick($"{wait} 后免费", $"Free in {wait}") : "";
        Gold.Text = left > 0 ? $"{Price(left)}" : this.GetText(FreeText);
    }
}
