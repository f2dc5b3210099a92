namespace Lantern.Game.Legacy.Drum;

/// <summary>
/// The second play teaches the attack where its first foe stands: the army can only march up to him, and then only strike, until he
/// has fallen. It is given once.
/// </summary>
public class AttackLesson : Component
{
    private const int Level = 1;
    private const float Near = 6;

    private SceneStart _army = null!;
    private bool _given, _hasWon;

    // What a command may be does not change before its last tap.
    private bool IsDrumming => _army.playerControl is { isHitBatter: true, hitDrumsType: PlayerControl.Incomplete };

    private static bool IsOn => GameData.guiCurrent == GameData.guiAttack;

    protected override void OnFirst()
    {
        _army = DrumBox.Find<SceneStart>()!;
        _given = ZGameClass.level != Level || ZGameClass.getGuiSuc(GameData.guiAttack);
    }

    protected override void OnFrame()
    {
        if (ZGameClass.GameState != ZGameClass.Playing) return;
        if (!_given)
        {
            _given = true;
            DispatchMethod.dispatchEvent(DrumEvents.GUI_FIGHT_ATTACK_ADD);
        }
        else if (IsOn && !_hasWon && !IsDrumming) Teach();
    }

    private void Teach()
    {
        var isDone = PlayerControl.attackLock ? IsNear() : _hasWon = HasFallen();
        if (isDone) DispatchMethod.dispatchEvent(DrumEvents.GUI_NEXT_STEP);
        else if (!PlayerControl.attackLock) PlayerControl.moveLock = IsNear();      // he may have slipped past the army
    }

    private bool IsNear() => _army.GetNearEnermy() is { } foe && foe.Node.WorldPosition.X - _army.havePlayrObject[0].WorldPosition.X < Near;

    private static bool HasFallen() => DrumBox.Find<StageFoes>()!.foes.Exists(foe => !foe.Alive() || foe.isDie);
}
