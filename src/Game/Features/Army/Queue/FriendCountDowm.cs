namespace Lantern.Game.Features.Army;

/// <summary>The half minute in which a player lines up for a duel. It rests while he is ready.</summary>
public class FriendCountDowm : Component
{
    private const int TimeText = 320012, UrgentSeconds = 10;

    /// <summary>Beats when little time is left.</summary>
    [Bound] public Label m_coundDowm = null!;

    public bool isShop = true;

    private float _passed;

    public int SecondsLeft { get; private set; } = 30;

    protected override void OnFirst() => Show();

    protected override void OnFrame()
    {
        if (!isShop || SecondsLeft < 0) return;
        _passed += Now.GameStep;
        if (_passed < 1) return;
        _passed--;
        SecondsLeft--;
        if (SecondsLeft >= 0) Show();
        else DispatchMethod.dispatchEvent(SocialEvents.PKOvertime);
    }

    private void Show()
    {
        m_coundDowm.Text = $"{this.GetText(TimeText)} {SecondsLeft}";
        if (SecondsLeft > UrgentSeconds) return;
        m_coundDowm.Color = BattleViewUtility.Bytes(255, 128, 96);
        m_coundDowm.Node.Get<ScaleTween>()?.Enabled = true;
    }
}
