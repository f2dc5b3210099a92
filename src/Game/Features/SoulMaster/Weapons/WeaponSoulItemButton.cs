namespace Lantern.Game.Features.SoulMaster;

/// <summary>A grey place behind the soul weapons: more of its kind are still to come.</summary>
public class WeaponSoulItemButton : Component
{
    private const int NotOpenText = 10002004;

    [Op] public void OnClick() => Tips.CreateTipsText(DisplayLanguage.Pick("更多器魂", "This soul weapon") + this.GetText(NotOpenText));
}
