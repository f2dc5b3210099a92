namespace Lantern.Game.Rhythm;

/// <summary>Asks whether the player drums on an external keyboard or on the screen.</summary>
public class InputSelectView : UIBaseView
{
    [Op] public void OnPiano() => Choose(InputType.piano, RhythmEvents.DEVICECONNECT_MODEL_ADD);
    [Op] public void OnTouch() => Choose(InputType.touch, LoginEvents.LOGIN_MODEL_REMOVE, MainCityEvents.MAIN_MODEL_ADD);

    private static void Choose(InputType type, params string[] next)
    {
        GameData.inputType = type;
        foreach (var name in next.Prepend(RhythmEvents.INPUT_SELECT_ADD)) DispatchMethod.dispatchEvent(name);
    }
}
