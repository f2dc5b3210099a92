/*
 * Turns drum events into the beat line, the lesson's pause and the page with its present.
 * FightModule holds one model of each kind and makes or disposes of it on the matching event; each
 * model in turn owns its view. The line model passes beats and commands on to the FightLineShow in
 * its view. The result model pays the present as it is created; the button on its page then sends
 * an event back to it, upon which it has itself removed and loads the menu.
 */
namespace Lantern.Game.Legacy.Drum;

/// <summary>The present for a lesson.</summary>
public record FightVo(int gold, int diamond);

/// <summary>Opens the beat line of a play, and for a lesson its pause and the page with its present.</summary>
public class FightModule : ModuleBase
{
    private FightLineModel? lineModel;
    private FightResultModel? fightResultModel;
    private Node? _pause;

    public override void addEvents()
    {
        Listen(DrumEvents.FIGHT_LINE_VIEW_ADD, addLineModel);
        Listen(DrumEvents.FIGHT_LINE_VIEW_REMOVE, removeLineModel);
        Listen(DrumEvents.FIGHT_PAUSE_MODEL_ADD, addFightPauseModel);
        Listen(DrumEvents.FIGHT_PAUSE_MODEL_REMOVE, removeFightPauseModel);
        Listen(DrumEvents.FIGHT_RESULT_VIEW_ADD, addFightResultModel);
        Listen(DrumEvents.FIGHT_RESULT_VIEW_REMVOE, removeFightResultModel);
    }

    /// <summary>
    /// A second add event keeps the line that is there, so a beat is not answered by two of them.
    /// </summary>
    private void addLineModel(object? _) => lineModel ??= new FightLineModel();

    private void removeLineModel(object? _)
    {
        lineModel?.dispose();
        lineModel = null;
    }

    /// <summary>
    /// The field keeps its node after a removal, so it is Alive, not null, that decides whether a
    /// new pause is shown.
    /// </summary>
    private void addFightPauseModel(object? _) => _pause = _pause.Alive() ? _pause : DrumBox.Show("LessonPause@01");
    private void removeFightPauseModel(object? _) => GameData.dispose(_pause);

    /// <summary>
    /// The old page goes first, so that one at most is held. Each call makes a new model and so
    /// pays again: 5 gold and 100 diamonds.
    /// </summary>
    private void addFightResultModel(object? _)
    {
        removeFightResultModel(null);
        fightResultModel = new FightResultModel(new FightVo(5, 100));
    }

    private void removeFightResultModel(object? _)
    {
        fightResultModel?.dispose();
        fightResultModel = null;
    }
}

/// <summary>Tells the beat line of beats and commands.</summary>
public class FightLineModel : ModelBase<FightVo?>
{
    private FightLineView _view = null!;

    private (string Name, MethodDelgate Handler)[] Handlers =>
    [
        (DrumEvents.FIGHT_LINE_MODEL_ADD_BALL, addBall),
        (RhythmEvents.PIANO_INPUT_MOVE, addRight),
        (RhythmEvents.PIANO_INPUT_ATTACK, addRight),
        (RhythmEvents.PIANO_INPUT_SKILL_KEY, addSkillKey),
        (RhythmEvents.PIANO_INPUT_KEY_ERROR, addError),
    ];

    public override void create()
    {
        // The handlers reach through the view without a check, so it has to exist before the first
        // of their events comes.
        _view = new FightLineView();
        base.create();
    }

    public override void addEvent()
    {
        foreach (var (name, handler) in Handlers) Listen(name, handler);
    }

    public override void dispose()
    {
        base.dispose();
        _view.dispose();
    }

    private void addBall(object? _) => _view.lineShow.addBall();
    private void addRight(object? _) => _view.lineShow.addRight();
    private void addError(object? _) => _view.lineShow.addError();

    private void addSkillKey(object? right)
    {
        // Only a payload of true lights the line; false, null or anything else passes without a
        // sign.
        if (right is true) addRight(null);
    }
}

/// <summary>The beat line in its well between the drums.</summary>
public class FightLineView : ViewBase<FightVo?>
{
    public FightLineShow lineShow = null!;

    private Node? _view;

    public override void create()
    {
        _view = Content.Make("FightMoveBall@01", Node.Named("FightLine"))!;
        lineShow = _view.Get<FightLineShow>()!;
        base.create();
    }

    public override void dispose()
    {
        base.dispose();
        GameData.dispose(_view);
    }
}

/// <summary>Puts the present into the purse, also if the player leaves its page by closing the game, and leads on to the plays.</summary>
public class FightResultModel(FightVo present) : ModelBase<FightVo>(present)
{
    private FightResultView _view = null!;

    public override void create(FightVo da)
    {
        ZGameClass.AddGold(da.gold);
        // SetMoney takes the new total, not the gain, so the old sum is read first: 40 diamonds
        // and a present of 100 make 140.
        ZGameClass.SetMoney(ZGameClass.GetMoney() + da.diamond);
        _view = new FightResultView(da);
        base.create(da);
    }

    public override void addEvent() => Listen(DrumEvents.FIGHT_RESULT_CHANGE_SCEEN, load);

    public override void dispose()
    {
        base.dispose();
        _view.dispose();
    }

    private void load(object? _)
    {
        ZGameClass.tap = 2;
        // FightModule answers this by disposing of this very model and its page, so nothing after
        // it may use the view.
        DispatchMethod.dispatchEvent(DrumEvents.FIGHT_RESULT_VIEW_REMVOE);
        DrumBox.LoadMenu(DrumEvents.LEVEL_MODEL_ADD);
    }
}

/// <summary>The page with the present for a lesson.</summary>
public class FightResultView(FightVo present) : ViewBase<FightVo>(present)
{
    private Node view = null!;
    private Button button_Menu = null!;

    public override void create(FightVo data)
    {
        view = DrumBox.Show("FightResultView@01");
        button_Menu = view.Search("Button_Menu")!.Get<Button>()!;
        view.Search("GoldLabel")!.Get<Label>()!.Text = $"+{data.gold}";
        view.Search("DiamondLabel")!.Get<Label>()!.Text = $"+{data.diamond}";
        base.create(data);
    }

    public override void addEvents() => button_Menu.Clicks.Add(Leave);

    public override void dispose()
    {
        base.dispose();
        GameData.dispose(view);
    }

    // A second tap would load the menu again.
    private void Leave(Node _)
    {
        button_Menu.Enabled = false;
        DispatchMethod.dispatchEvent(DrumEvents.FIGHT_RESULT_CHANGE_SCEEN);
        // The handler of the event before closes just the page of the present, so the beat line
        // has to be closed from here.
        DispatchMethod.dispatchEvent(DrumEvents.FIGHT_LINE_VIEW_REMOVE);
    }
}
