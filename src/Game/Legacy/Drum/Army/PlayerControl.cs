namespace Lantern.Game.Legacy.Drum;

/// <summary>
/// Turns taps into the army's two commands, march and attack. A tap is timed against the one before it, not against the music, so
/// the player may begin on any beat. Recognised commands in a row make a combo, and the fourth brings fever.
/// </summary>
public class PlayerControl : Component
{
    public const int March = 0, Strike = 1, Incomplete = -2, Wrong = -1;

    private const int Parade = -1, Taps = 4, FeverFrom = 2, TopCombo = 9, MostFever = 999;
    private const float LightSeconds = 0.2f, Answer = 0.4f, Patience = 5, CallsAgainBeyond = 7;

    // How far from the flag the lines of spears, shields and bows begin, and the distance from unit to unit.
    private const float FrontLine = 1.3f, playerInterval = 0.5f;

    /// <summary>Seconds from tap to tap, the seconds by which a tap may be off, and the number of accuracy bands in these.</summary>
    public float intervalTime = 0.5f, freeTime = 0.2f;
    public int haveTikoCount = 3;

    /// <summary>A lesson has closed the march, or the attack: its drums are not recognised.</summary>
    public static bool moveLock, attackLock;

    [Bound] public SceneStart sceneStart = null!;

    public GUICamera guiCamera = null!;
    public MainCamera mainCamera = null!;

    /// <summary>The latest tap's band of accuracy, -1 if it was off the beat; and the command that the taps so far make.</summary>
    public int hitDrumsTime;
    public int hitDrumsType = Incomplete;

    public bool isBatter, isFerver, isHitBatter;

    /// <summary>Developers may switch it off: then every tap is on time.</summary>
    public bool checkHitTime = true;

    /// <summary>The commands recognised in a row, counted from 0, or -1 for none. The first stops at 9, the second at 999.</summary>
    public int batterCount = -1, ferverCount = -1;

    /// <summary>The longest row of this play.</summary>
    public int maxferverCount = -1;

    public readonly List<PositionMove> positionMove = [];

    private readonly DrumsType[] haveHitButton = new DrumsType[Taps];
    private readonly List<PositionMove> canMovePosition = [];
    private float perviousHitTime = float.MinValue / 2, nextPlayer_HitTime;
    private LevelType levelType;
    private bool _isGray;
    private readonly DrumBeat _beat = new();

    /// <summary>A march was recognised.</summary>
    public event Action? HitTypeMoveEvent;
    public event Action<DrumsType>? HitButtonEvent;
    public event Action? HitTimeSlowEvent, HitFastEvent;

    /// <summary>Raised on every beat of the music.</summary>
    public event Action? BeatEvent;

    /// <summary>The time from which the next command may begin; an earlier tap breaks the combo.</summary>
    public float OpensAt => isBatter ? perviousHitTime + 4 * intervalTime - freeTime : 0;

    private static (string Name, MethodDelgate Handler)[] HandlersOf(PlayerControl control) =>
    [
        (RhythmEvents.PIANO_INPUT_TIKO_KEY, control.TikoButton),
        (RhythmEvents.PIANO_INPUT_ZUM_KEY, control.ZumButton),
        (RhythmEvents.PIANO_INPUT_DODGE, control.defend),
        (RhythmEvents.PIANO_INPUT_TIKO_SOUND, control.TikoButtonSound),
        (RhythmEvents.PIANO_INPUT_ZUM_SOUND, control.ZumButtonSound),
        (DrumEvents.PIANO_INPUT_JACK_SOUND, control.JackButtonSound),
        (DrumEvents.PIANO_INPUT_BON_SOUND, control.BonButtonSound),
        (SkillPlayManager.SKILL_INPUT_EXIT, control.skillExit),
    ];

    /// <summary>Called when the army is complete: from now on it hears the drums.</summary>
    public void addEvent()
    {
        foreach (var (name, handler) in HandlersOf(this)) DispatchMethod.registerEvent(name, handler);
        Node.Add<SkillPlayManager>();
        DispatchMethod.dispatchEvent(DrumEvents.FIGHT_LINE_VIEW_ADD);
    }

    public void AddPositionMove(PositionMove unit)
    {
        positionMove.Add(unit);
        canMovePosition.Add(unit);
    }

    public void TikoButton(object? _) => Tap(DrumsType.Tiko, AnimationType.Tiko);
    public void ZumButton(object? _) => Tap(DrumsType.Zum, AnimationType.Zum);

    /// <summary>One tap.</summary>
    public void HitButton(DrumsType kind)
    {
        hitDrumsTime = CheckHitDrumsTime();
        if (Array.IndexOf(haveHitButton, DrumsType.Null) is >= 0 and var slot) haveHitButton[slot] = kind;
        hitDrumsType = hitDrumsTime == Wrong ? Wrong : CheckHitDrumsType();
        var (wasFirst, wasCombo, opensAt) = (!isHitBatter, isBatter, OpensAt);
        HitDrumsType();
        HitButtonEvent?.Invoke(kind);
        if (GameData.guiCurrent == GameData.guiAttack) TellLesson(kind, wasFirst);
        if (wasCombo && isBatter && wasFirst && Now.GameAtPress < opensAt)
        {
            BreakOff();
            hitDrumsType = Wrong;
            HitFastEvent?.Invoke();
            return;
        }
        if (hitDrumsType >= 0 && batterCount > FeverFrom && !isFerver)
        {
            SetIsFerver(true);
            Run(WaitTimeFever("fever"));
            sceneStart.showSay.SetSayText(XmlSplitModule.instance.getRandomText("9"));
        }
        if (hitDrumsType == Strike) ToFormation();
        (perviousHitTime, isHitBatter) = (Now.GameAtPress, hitDrumsType < 0);   // the tap after a wrong one is timed against it, too
        if (hitDrumsType >= 0) ShowGray(true);
    }

    /// <summary>Every unit defends itself.</summary>
    public void defend(object? _)
    {
        if (ZGameClass.GameState != ZGameClass.Playing) return;
        canMovePosition.ForEach(unit => unit.defend());
        ZSound.Effect(GUISound.mJackAudio);
    }

    public void skillExit(object? seconds) => nextPlayer_HitTime = Now.Game + Convert.ToSingle(seconds);

    public void SetBatter(bool on, int step = 0)
    {
        isBatter = on;
        if (on)
        {
            batterCount = Math.Min(TopCombo, batterCount + step);
            ferverCount = Math.Min(MostFever, ferverCount + 1);
            maxferverCount = Math.Max(maxferverCount, ferverCount);
        }
        else
        {
            SetIsFerver(false);
            batterCount = ferverCount = -1;
        }
        guiCamera.SetBatterCount(batterCount);
        guiCamera.SetFerverCount(ferverCount);
    }

    /// <summary>The cup is for reaching fever before any miss, and never losing it.</summary>
    public void SetIsFerver(bool on)
    {
        var changes = on != isFerver;
        isFerver = on;
        if (changes) DispatchMethod.dispatchEvent(SkillPlayManager.FERVER, on);
        if (ZGameClass.GameState != ZGameClass.Playing) return;
        if (!on) ZGameClass.levelFerverUnlock = 0;
        else if (ZGameClass.levelFerverUnlock == -1) ZGameClass.levelFerverUnlock = 1;
    }

    /// <summary>Gives the whole army an order; a march at a distant foe is ordered twice.</summary>
    public void SetPositionMove(AnimationType order)
    {
        var again = order == AnimationType.Move && positionMove is [{ enermyObject: { } enemy } flag, ..] && enemy.Alive()
            && Vector3.Distance(enemy.Node.WorldPosition, flag.Node.WorldPosition) > CallsAgainBeyond;
        foreach (var unit in positionMove.Where(unit => unit.Alive()))
        {
            if (again) unit.SetPositionMove(order);
            unit.SetPositionMove(order);
        }
    }

    /// <summary>Every unit grows by a share, or shrinks.</summary>
    public void ChangeScale(float delta)
    {
        positionMove.ForEach(unit => unit.ChangeScale(delta));
        if (positionMove is [{ ani: { } flag }, ..]) guiCamera.SetShowScale(flag.Node.Scale.X);
    }

    public void ClearHaveHitButton() => Array.Clear(haveHitButton);

    public int GetTypeCount(PlayerType type) => Living(type).Count();

    /// <summary>The play is over: after a win the army parades, and after the last play it never stops.</summary>
    public void GameEnd(int state)
    {
        if (state == GUICamera.Won) Run(GameEndPlayerMove());
    }

    protected override void OnMade()
    {
        guiCamera = DrumBox.Find<GUICamera>()!;
        mainCamera = DrumBox.Find<MainCamera>()!;
        levelType = LevelOptation.LevelTypes[Math.Max(0, ZGameClass.level)];
        guiCamera.GameEndEvent += GameEnd;
    }

    protected override void OnFrame()
    {
        if (isBatter && _isGray && Now.Game >= OpensAt) ShowGray(false);
        StepBeat();
        if (Now.Game > perviousHitTime + intervalTime + freeTime)
        {
            isHitBatter = false;
            ClearHaveHitButton();
        }
        if (isBatter && !isHitBatter && Now.Game > nextPlayer_HitTime + freeTime && GameData.guiCurrent != GameData.guiSkill)
        {
            HitTimeSlowEvent?.Invoke();
            SetBatter(false);
        }
        canMovePosition.RemoveAll(unit => !unit.Alive() || !unit.Node.Active || unit.playerProperty.isDie);
        UpdatePlayerTarget();
    }

    protected override void OnHidden()
    {
        foreach (var (name, handler) in HandlersOf(this)) DispatchMethod.removeEvent(name, handler);
        Cancel(sendCloseLight);
        sendCloseLight();
        DispatchMethod.dispatchEvent(DrumEvents.GUI_FIGHT_EXIT);
        DispatchMethod.dispatchEvent(DrumEvents.FIGHT_LINE_VIEW_REMOVE);
        DispatchMethod.dispatchEvent(DrumEvents.FIGHT_RESULT_VIEW_REMVOE);
    }

    private void Tap(DrumsType kind, AnimationType step)
    {
        if (ZGameClass.GameState != ZGameClass.Playing) return;
        HitButton(kind);
        SetPositionMove(step);
    }

    // The first tap of a command is always on time; each further one must fall one interval after the last.
    private int CheckHitDrumsTime()
    {
        if (!checkHitTime || !isHitBatter) return 0;
        var since = Now.GameAtPress - perviousHitTime;
        if (since < intervalTime / 2) return Wrong;
        var beside = MathF.Abs(since - intervalTime);
        for (var band = 0; band < haveTikoCount; band++)
            if (beside < freeTime / haveTikoCount * (band + 1)) return band;
        return Wrong;
    }

    private int CheckHitDrumsType()
    {
        for (var row = 0; row < ZClass.haveDrumsType.GetLength(0); row++)
        {
            if (row == March ? moveLock : attackLock) continue;
            var tap = 0;
            while (tap < Taps && haveHitButton[tap] == ZClass.haveDrumsType[row, tap]) tap++;
            if (tap == Taps) return row;
            if (haveHitButton[tap] == DrumsType.Null) return Incomplete;
        }
        return Wrong;
    }

    // Reports the tap to a lesson that is given during the play.
    private void TellLesson(DrumsType kind, bool isFirst)
    {
        if (hitDrumsType == Wrong)
        {
            DispatchMethod.dispatchEvent(DrumEvents.GUI_DYCOMMAND_ERROR);
            return;
        }
        DispatchMethod.dispatchEvent(kind == DrumsType.Tiko ? DrumEvents.GUI_TIKO_SOUND : DrumEvents.GUI_ZUM_SOUND, isFirst);
        if (hitDrumsType >= 0) DispatchMethod.dispatchEvent(DrumEvents.GUI_DYCOMMAND_RIGHT);
    }

    private void HitDrumsType()
    {
        if (hitDrumsType == Incomplete) return;
        ClearHaveHitButton();
        if (hitDrumsType == Wrong)
        {
            isHitBatter = false;
            SetBatter(false);
            return;
        }
        var order = hitDrumsType == March ? AnimationType.Move : isFerver ? AnimationType.CritAttack : AnimationType.Attack;
        SetBatter(true, 1);
        Run(WaitTimeToMove(hitDrumsType, order));
        var line = hitDrumsType == March ? "4" : sceneStart.GetNearEnermy() != null ? "3" : "5";
        sceneStart.showSay.SetSayText(XmlSplitModule.instance.getRandomText(line));
        if (hitDrumsType == March) HitTypeMoveEvent?.Invoke();
    }

    private void BreakOff()
    {
        isHitBatter = false;
        SetBatter(false);
        ClearHaveHitButton();
        ErrorPositionMove();
    }

    // One in three stumbles.
    private void ErrorPositionMove()
    {
        foreach (var unit in canMovePosition.Where(_ => Chance.Int(0, 3) == 0))
            if (unit.controller.OnGround) unit.SetPositionMove(AnimationType.Error);
        ZSound.Effect("Error");
    }

    private IEnumerator<Rest> WaitTimeToMove(int source, AnimationType order)
    {
        nextPlayer_HitTime = Now.Game + Patience;
        yield return Rest.Seconds(Answer);
        if (levelType == LevelType.DefendLevel && order == AnimationType.Move)
            positionMove.ForEach(unit => ZGameClass.Play(unit.ani, true, "Normal"));
        else SetPositionMove(order);
        if (source != Parade) Call(source);
    }

    // What the army calls back: the first three commands of a combo have words of their own.
    private void Call(int source)
    {
        if (batterCount == -1) return;
        var loud = batterCount == 7 ? 7 : batterCount >= 8 ? Chance.Int(5, 8) : 0;
        if (loud > 0) ZSound.Effect($"Crums_{loud}");
        if (isFerver && (loud == 7 || batterCount is 5 or 6)) Run(WaitTimeFever("Hit_Bg_0"));
        ZSound.zSound?.PlaySound(batterCount > FeverFrom ? $"Crums_{Chance.Int(3, 16)}" : $"Crums_{source}_{ferverCount}",
            false, SourceType.Fx, 0.8f);
    }

    private IEnumerator<Rest> WaitTimeFever(string name)
    {
        yield return Rest.Seconds(2);
        if (isFerver) ZSound.Effect(name);
    }

    private IEnumerator<Rest> GameEndPlayerMove()
    {
        const int Passes = 2;
        for (var pass = 0; pass < Passes || ZGameClass.level == GUICamera.LastLevel; pass++)
        {
            Run(WaitTimeToMove(Parade, pass < Passes ? AnimationType.Festivity : AnimationType.Move));
            yield return Rest.Seconds(pass < Passes ? 1 : 3);
        }
    }

    private IEnumerable<PositionMove> Living(params PlayerType[] types) =>
        canMovePosition.Where(unit => !unit.playerProperty.isDie && types.Contains(unit.playerProperty.playerType));

    private void StepBeat()
    {
        if (!_beat.HasCome()) return;
        sendOpenLight();
        Later(sendCloseLight, LightSeconds);
        DispatchMethod.dispatchEvent(DrumEvents.FIGHT_LINE_MODEL_ADD_BALL);
        MusicShowBg.GetMusicShowBg?.SetShow();
        BeatEvent?.Invoke();
    }

    // The black keys of an external keyboard light up on the beat.
    private static void sendOpenLight() => DispatchMethod.dispatchEvent(RhythmEvents.PIANO_OPEN_DARK_KEY_LIGHT, true);
    private static void sendCloseLight() => DispatchMethod.dispatchEvent(RhythmEvents.PIANO_OPEN_DARK_KEY_LIGHT, false);

    // The army's places during a march: spears and then shields around the flag, bows from before it to behind it.
    private void UpdatePlayerTarget()
    {
        if (positionMove is not [var flag, ..] || !flag.Alive()) return;
        var place = flag.Node.WorldPosition;
        var front = Living(PlayerType.Knife).Concat(Living(PlayerType.Shield)).ToList();
        foreach (var (k, unit) in front.Index()) unit.targetPosition = place with { X = place.X - FrontLine + playerInterval * (k + 1) };
        foreach (var (k, unit) in Living(PlayerType.Arche).Index())
            unit.targetPosition = place with { X = place.X + FrontLine - playerInterval * (k + 1) };
    }

    // Before an attack: each follows the one before it, bows the flag, and the first shield its enemy.
    private void ToFormation()
    {
        Follow(PlayerType.Arche, positionMove[0].Node);
        Follow(PlayerType.Shield, Living(PlayerType.Shield).FirstOrDefault()?.enermyObject?.Node);
        Follow(PlayerType.Knife, null);

        void Follow(PlayerType type, Node? first)
        {
            foreach (var unit in Living(type))
            {
                if (first != null) unit.previousObject = first;
                first = unit.Node;
            }
        }
    }

    private void ShowGray(bool on)
    {
        if (on == _isGray) return;
        _isGray = on;
        DispatchMethod.dispatchEvent(DrumEvents.FIGHT_LINE_MODEL_ADD_LINE_GRAY, on);
    }

    // How a tap was judged: a wrong one breaks the command off, a right one leaves its mark.
    private void TikoButtonSound(object? result) => ShowSoundResult(result, guiCamera.ShowKesu);
    private void ZumButtonSound(object? result) => ShowSoundResult(result, guiCamera.ShowZum);

    private void JackButtonSound(object? result) => ShowSoundResult(result, guiCamera.ShowJack);
    private void BonButtonSound(object? result) => ShowSoundResult(result, guiCamera.ShowBon);

    private void ShowSoundResult(object? result, Action mark)
    {
        if (Convert.ToInt32(result) == 1) mark();
        else BreakOff();
    }
}
