namespace Lantern.Game.Features.Army;

/// <summary>The 30 seconds in which a player lines up for a duel. They stand still while the player is ready.</summary>
public class FriendCountDowm : Component
{
    private const int TimeText = 320012, UrgentSeconds = 10;

    // The colour of the number while little time is left.
    private static readonly Color m_color = BattleViewUtility.Bytes(255, 128, 96);

    [Bound] public Label m_coundDowm = null!;

    public bool isShop = true;

    private float m_coolDowm;

    private ScaleTween? m_scale => m_coundDowm.Node.Get<ScaleTween>();

    /// <summary>Called one second before the time is up.</summary>
    public Action? LastSecond { get; set; }

    public int SecondsLeft { get; private set; } = 30;

    protected override void OnFirst() => Show();

    protected override void OnFrame()
    {
        if (!isShop || SecondsLeft < 0) return;
        m_coolDowm += Now.RealStep;
        if (m_coolDowm < 1) return;
        m_coolDowm--;
        SecondsLeft--;
        if (SecondsLeft == 1) LastSecond?.Invoke();
        if (SecondsLeft >= 0) Show();
        else DispatchMethod.dispatchEvent(SocialEvents.PKOvertime);
    }

    private void Show()
    {
        m_coundDowm.Text = $"{this.GetText(TimeText)} {SecondsLeft}";
        if (SecondsLeft > UrgentSeconds) return;
        m_coundDowm.Color = m_color;
        m_scale?.Enabled = true;
    }
}
