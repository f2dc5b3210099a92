namespace Lantern.Game.Features.SoulMaster;

/// <summary>A grey place behind the soul weapons, for a kind that is still to come.</summary>
public class WeaponSoulItemButton : Component
{
    private const int NotOpenText = 10002004;

    [Bound] public Picture m_NoCastBottom1 = null!, m_NoCastBottom2 = null!;

    /// <param name="number">The kind, from 1.</param>
    public void SetButtonUI(int number) => (m_NoCastBottom1.Gray, m_NoCastBottom2.Name) = (true, $"WeaponSoulType_0{number}");

    [Op] public void OnClickButton() => Tips.CreateTipsText(DisplayLanguage.Pick("更多器魂", "This soul weapon") + this.GetText(NotOpenText));
}
