namespace Lantern.Game.Tests;

/// <summary>
/// Checks each frame of a level for states in which the player can do nothing, such as time that stands still or drums that are gone.
/// </summary>
public sealed class ControlsWatch
{
    private const int DeafPresses = 4;

    private readonly Dictionary<string, float> _since = [];
    private float _lastCommand = Now.Game;
    private int _unheard;

    public ControlsWatch()
    {
        DispatchMethod.registerEvent(RhythmEvents.BATTLE_COMMOND_SINGLE_RESULT, _ => _unheard = 0);
        DispatchMethod.registerEvent(RhythmEvents.UI_SUCCESS_PIANO_END, _ => _lastCommand = Now.Game);
    }

    /// <summary>What lasted too long.</summary>
    public HashSet<string> Faults { get; } = [];

    private static bool HasDrums => Node.Named("m_pads") != null || Node.Named("m_drums/tiko") != null;

    /// <summary>Counts keys pressed on the player's beat until one is judged. During an ultimate, they count as hits instead.</summary>
    public void NotePress()
    {
        if (HasDrums && GameData.pianoController is { mBDaZhaoInputState: false }) _unheard++;
    }

    public void Look()
    {
        if (FightManager.Current is not { isFighting: true } || ScreenElements.getInstance == null)
        {
            _since.Clear();
            return;
        }
        var isCovered = UIManager.Instance.UIRoot!.Below<UIBaseView>().Exists(Covers);
        var isPaused = UIManager.Instance.HasView(UIBaseType.BattlePause) || NoviceTips.IsNovicePlaying;
        Expect(Now.Scale > 0 || isCovered || Node.Named("now") != null || Node.Named("m_curtain") != null,
            "nothing says how to go on", 1.5f);
        Expect(Now.Scale > 0 || isPaused, "time stands still, whatever is tried", 90);
        Expect(Now.Scale == 0 || !isPaused, "the fight goes on under the pause menu", 0.5f);

        var runs = Now.Scale > 0 && !isCovered && !BattleUIView.isDazhao;
        Expect(!runs || KesuSound.getInstance!.isPlayingBGM(), "time goes on without music", 3);
        Expect(!runs || Node.Named("m_commonObject") != null, "the HUD is gone", 15);
        runs &= Node.Named("m_commonObject") != null;
        Expect(!runs || Node.Named("notes") != null, "the strip of notes is gone", 12);
        Expect(!runs || HasDrums != BattleUIView.isAutoFight, "the drums are not with whoever drums", 12);
        Expect(!runs || HasDrums == (Node.Named("jiezou") != null), "the lane of beats is not with the drums", 1);
        Expect(!runs || _unheard < DeafPresses, "the drums are deaf", 1);
        Expect(!runs || !BattleUIView.isAutoFight || Now.Game - _lastCommand < 14, "nobody drums, though Yuanxiao should", 3);
    }

    private static bool Covers(UIBaseView view) => view is not BattleUIView && view.m_UIBaseType != UIBaseType.MainView
        && !view.Node.Name.StartsWith("TipsText", StringComparison.Ordinal)
        && !view.Node.Name.StartsWith("AchieveComplete", StringComparison.Ordinal);

    // Real seconds, as the game's may stand still.
    private void Expect(bool isFine, string fault, float patience)
    {
        if (isFine) _since.Remove(fault);
        else if (!_since.TryGetValue(fault, out var since)) _since[fault] = Now.Real;
        else if (Now.Real - since > patience) Faults.Add(fault);
    }
}
