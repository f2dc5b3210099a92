namespace Lantern.Game.BattleUi;

/// <summary>Owns the battle's HUD, and closes the drums while the army answers a command.</summary>
public class BattleUIModel : ModelBase<ScreenVo>
{
    /// <summary>Seconds of music for which the drums stay closed after a command.</summary>
    public static float closeInputTime = 1.5f;

    public const string DAZHAO_EFFECTS = "daZhao_Effects", TeachView = "BattleUIModelTeachView ";
    public const string UpdateQueue = "BattleUIModelUpdateQueue";
    public const string FingerActivate = "BattleUIModelActivateFinger ";
    public const string BtnFlashingEffects = "BtnFlashingEffects ", BtnFlashingEffectsTrue = "BtnFlashingEffectsTrue ";

    private const string Template = "BattleUI@01", Timer = "SCREEN_DELAY";

    private static readonly string[] Commands =
    [
        RhythmEvents.PIANO_INPUT_MOVE, RhythmEvents.PIANO_INPUT_HAPPY_RUN, RhythmEvents.PIANO_INPUT_ATTACK,
        RhythmEvents.PIANO_INPUT_DAZHAO, RhythmEvents.PIANO_INPUT_JUMP, RhythmEvents.PIANO_INPUT_DODGE, RhythmEvents.PIANO_INPUT_SHAKE,
    ];

    /// <summary>The banners of a command's judgement, best first.</summary>
    public static readonly string[] groupCommondPJ = ["wanmei@01", "youxiu@01", "putong@01"];

    public BattleUIView? view;

    /// <summary>The moment on the music's clock at which the drums open again, or last did.</summary>
    [field: Lasts(One.Fight)] public static float InputOpensAt { get; set; } = float.NegativeInfinity;

    public override void create()
    {
        base.create();
        CreateBattleView();
    }

    public void CreateBattleView() => view = ResourcesManager.Load(Template)?.Get<BattleUIView>();

    public override void addEvent()
    {
        foreach (var (name, handler) in Handlers()) Listen(name, handler);
    }

    public void closeInput(object? _)
    {
        InputOpensAt = PianoInputController.MusicClock() + closeInputTime;
        SetInputOpen(false);
        LoopListener.getInstance.addTimeLoopListener(Timer, closeInputTime, delay, timFun: PianoInputController.MusicClock);
    }

    public void delay(object? _)
    {
        LoopListener.getInstance.removeTimeLoopListener(Timer, delay, all: true);
        SetInputOpen(true);
    }

    public override void dispose()
    {
        InputOpensAt = float.NegativeInfinity;
        delay(null);
        base.dispose();
        if (view.Alive()) view.dispose();
    }

    private static void SetInputOpen(bool open)
    {
        WeatherOnClick.IsEnableBox = open;
        GameData.pianoController?.closeInput = !open;
        DispatchMethod.dispatchEvent(BattleUiEvents.SCREEN_INPUT_OPEN, open);
        DispatchMethod.dispatchEvent(KesuFlicker.AlwaysLight, !open);
    }

    private IEnumerable<(string, MethodDelgate)> Handlers()
    {
        foreach (var command in Commands) yield return (command, closeInput);
        yield return (RhythmEvents.PIANO_INPUT_BUTTON1, OnTiko);
        yield return (RhythmEvents.PIANO_INPUT_BUTTON2, OnZum);
        yield return (RhythmEvents.PIANO_INPUT_WRONG_BUTTON, OnMiss);
        yield return (WorldEvents.EntityEnterEvent, OnUnitsEntered);
    }

    private void OnTiko(object? _) => ScreenElements.getInstance?.mButton1 = true;

    private void OnZum(object? _) => ScreenElements.getInstance?.mButton2 = true;

    private void OnMiss(object? _) => ScreenElements.getInstance?.mWrongBtn = true;

    private void OnUnitsEntered(object? _)
    {
        if (view.Alive()) view.freshUI();
    }
}
