namespace Lantern.Game.Features.HeroRoom;

/// <summary>A hero in the list of the dressing room. The chosen one stands out.</summary>
public class HeroItem : BattleQueueHeroItem
{
    public const string ITEM_PATH = "HeroItem@01";

    private const float Grown = 1.1f, Seconds = 0.15f;

    [Lasts(One.Login)] public static Node? m_SelectIcon;
    [Lasts(One.Login)] public static HeroItem? m_ClickMercenaryItem;

    [Bound] public ScaleTween m_TweenScale = null!;

    public int m_index;

    public void SetDate(BattleQueueHeroVO unit, int index)
    {
        m_index = index;
        SetDate(unit);
    }

    public void SetSelectState(bool isActive)
    {
        if (m_SelectIcon.Alive()) m_SelectIcon.Shown = false;
        (m_SelectIcon = m_IconSelect!).Shown = isActive;
        if (!isActive) m_TweenScale.Back();
        else if (m_ClickMercenaryItem != this) Grow();
    }

    public void OnDestory()
    {
        if (m_SelectIcon == m_IconSelect) m_SelectIcon = null;
        if (m_ClickMercenaryItem == this) m_ClickMercenaryItem = null;
    }

    protected override void OnGone() => OnDestory();

    private void Grow()
    {
        if (m_ClickMercenaryItem.Alive()) m_ClickMercenaryItem.m_TweenScale.Back();
        m_ClickMercenaryItem = this;
        (m_TweenScale.From, m_TweenScale.To, m_TweenScale.Length) = (Vector3.One, new Vector3(Grown, Grown, 1), Seconds);
        m_TweenScale.Restart();
    }
}
