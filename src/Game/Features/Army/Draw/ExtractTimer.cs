namespace Lantern.Game.Features.Army;

/// <summary>The button of one draw: free, or with the time until it is and the gems for which it need not wait.</summary>
public class ExtractTimer : Component
{
    private const int FreeText = 9947, NotYetText = 80009, ReadyText = 66031;
    private const float RollWait = 1, RollSeconds = 1.5f;

    /// <summary>Its place among the four: one soldier, ten, one piece of equipment, ten.</summary>
    public int draw;

    [Bound] public Label Time = null!, Gold = null!;

    /// <summary>Shown while the draw waits: the clock, and the gem beside the price.</summary>
    [Bound] public Node Clock = null!;

    private int _shown = -1;
    private float _rolledFrom, _rollBegan;

    private static ExtractModuleVo Store => ExtractModuleVo.Instance;

    private int Price => draw < 2 ? ExtractModuleVo.IntChooswGold2(Store.SecondsLeft(draw)) : ExtractModuleVo.IntChooswGold(Store.SecondsLeft(draw));

    [Op]
    public void OnExtracat()
    {
        if (!Store.IsServer) this.CreateTipsText(NotYetText);
        else if (Store.SecondsLeft(draw) == 0) Ask(ArmyEvents.CARD_CS_PICKCARD_FREE);
        else
        {
            Tips.CreateTipsBox(() =>
            {
                if (Till.Covers(PriceType.diamond, Price)) Ask(ArmyEvents.CARD_CS_PICKCARD);
            }, DisplayLanguage.Pick("还没到免费的时候。用宝石现在就招？", "It is not free yet. Draw now, for gems?")).SetItemIcon(GoodsID.Diamond, Price);
        }
    }

    /// <summary>An order has ended the wait: the old time runs down before the player's eyes.</summary>
    public void RollAnimation(int seconds) => (_rolledFrom, _rollBegan) = (seconds, Now.Real + RollWait);

    protected override void OnFrame()
    {
        if (!Store.IsServer) return;
        if (_rolledFrom > 0)
        {
            var passed = Math.Clamp((Now.Real - _rollBegan) / RollSeconds, 0, 1);
            Show((int)(_rolledFrom * (1 - passed)));
            if (passed < 1) return;
            _rolledFrom = 0;
            this.CreateTipsText(ReadyText);
        }
        Show(Store.SecondsLeft(draw));
    }

    private void Ask(string request) => RoleManager.Request(request, draw / 2 + 1, draw % 2 + 1);

    private void Show(int left)
    {
        if (left == _shown) return;
        _shown = left;
        Clock.Shown = left > 0;
        Time.Text = left > 0 ? CommonFunction.IntChooseTime(left) : "";
        Gold.Text = left > 0 ? $"{(draw < 2 ? ExtractModuleVo.IntChooswGold2(left) : ExtractModuleVo.IntChooswGold(left))}" : $"[11614F]{this.GetText(FreeText)}[-]";
    }
}
