namespace Lantern.Game.Battle.Units;

/// <summary>Lets the player call on a weather object: by tapping it on the beat, or by the drums' weather command.</summary>
public class WeatherOnClick : UIBasePanel
{
    /// <summary>Seconds that the answer to a call takes.</summary>
    protected const float AnswerSeconds = 2;

    /// <summary>While this is false no tap counts, on a drum or on an object.</summary>
    public static bool IsEnableBox = true;

    /// <summary>The kind of weather.</summary>
    public int TeamID = -999;

    private string? _shieldEvent;

    public FoeControl? foeControl => field ??= Node.Get<FoeControl>();

    /// <summary>The area that takes taps; it is off while the weather cannot be called.</summary>
    public Box? Box => field ??= Node.Get<Box>();

    private int? RowId => foeControl?.foeData?.basic_FoeData?.Id;

    /// <summary>The weather that the drums' command calls on; null while none can answer.</summary>
    public static Node? FirstOnStage() =>
        ChangeWeather.Standing.Select(unit => unit.MyTransform).FirstOrDefault(weather => weather?.Get<Box>()?.Enabled == true);

    [Op]
    public void OnPress(bool down)
    {
        if (down && !ShieldRay.isShield) OnClickRay();
    }

    public void OnClickRay()
    {
        // While the army drums by itself, a tap would only disturb it.
        if (!BattleUIView.HasDrums)
            OnClickByTheWay();
        else if (IsEnableBox)
            GameData.pianoController?.BattleKeyEvent(
                DrumKeys.StageObject, true, KesuSound.getInstance?.getPlayBGTime(true) ?? 0, Node);
    }

    /// <summary>The command has been completed, and its beat has come.</summary>
    [Op]
    public virtual void OnFinish(Node tapped)
    {
        // The drums are closed by the HUD, as after any command. Closed from here, they would stay so too long in a faster fight, and
        // also when a rival calls.
        SetBehaviorTreeFinish();
        if (RowId is { } id) DispatchMethod.dispatchEvent(UnitsEvents.UI_WEATHEA_ONCLICK, id);
        if (Node.Above<FoeControl>() is { } unit) BattleStoryManager.FoeSelf(unit, BattleStoryType.FinishInput);
    }

    public void SetBehaviorTreeFinish()
    {
        foreach (var tree in ChangeWeather.TreesOf(Node))
        {
            tree.Start();
            tree.NeedVar(TreeVariables.IsFinishInput, true).Value = true;
        }
    }

    public void Reset() => SetGate(open: true);

    public void OnShieldWeather(object? state) => Box?.Enabled = Convert.ToInt32(state) != 0;

    /// <summary>The player taps it without drumming.</summary>
    protected virtual void OnClickByTheWay() => SetBehaviorTreeFinish();

    protected override void OnInit()
    {
        if (RowId is { } id) DispatchMethod.registerEvent(_shieldEvent = StoryEvents.WeatherOnClickShieldWeather + id, OnShieldWeather);
    }

    protected override void RemoveResource()
    {
        if (_shieldEvent != null) DispatchMethod.removeEvent(_shieldEvent, OnShieldWeather);
        IsEnableBox = true;
    }

    private static void SetGate(bool open)
    {
        IsEnableBox = open;
        DispatchMethod.dispatchEvent(UnitsEvents.KesuFlickerAlwaysLight, !open);
    }
}
