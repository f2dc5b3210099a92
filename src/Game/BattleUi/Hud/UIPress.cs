namespace Lantern.Game.BattleUi;

public enum UIPressButtonType { None = -1, Left, right, Attack, PfAttack, Defence, Change, Dazhao, Weather }

/// <summary>A pad that raises the event of its kind when it is pressed.</summary>
public class UIPress : Component
{
    private static readonly string[] Events =
    [
        BattleUiEvents.UIPressPressLeft, BattleUiEvents.UIPressPressRight, BattleUiEvents.UIPressPressAttack,
        BattleUiEvents.UIPressPfAttack, BattleUiEvents.UIPressPressDefence, BattleUiEvents.UIPressPressChange,
        BattleUiEvents.UIPressPressDazhao, BattleUiEvents.UIPressPressWeather,
    ];

    public UIPressButtonType type = UIPressButtonType.None;

    [Op]
    public void OnPress(bool down)
    {
        if (down && Events.ElementAtOrDefault((int)type) is { } name) DispatchMethod.dispatchEvent(name);
    }
}
