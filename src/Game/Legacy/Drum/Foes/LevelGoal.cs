/*
 * Checks in each frame of a running play whether the goal of its level type is met, and if so
 * calls TryWin. It reads the flag's place from SceneStart and the foes from StageFoes, whose last
 * entry is the camp in a siege and the boss in a boss play.
 */
namespace Lantern.Game.Legacy.Drum;

/// <summary>Says when a play is won, and when its boss comes on. Defended plays end by themselves.</summary>
public class LevelGoal : Component
{
    private const float TentGivesWay = 5, BossWakesAt = 8, Refuge = 48, AfterBoss = 4;

    private GUICamera guiCamera = null!;
    private SceneStart sceneStart = null!;
    private StageFoes stage = null!;
    private float _bossFell;

    private static LevelType Type => LevelOptation.LevelTypes[ZGameClass.level];

    protected override void OnFirst() =>
        (guiCamera, sceneStart, stage) = (DrumBox.Find<GUICamera>()!, DrumBox.Find<SceneStart>()!, DrumBox.Find<StageFoes>()!);

    protected override void OnFrame()
    {
        if (ZGameClass.GameState != ZGameClass.Playing || sceneStart.havePlayrObject is not [var flag, ..]
            || stage.foes is not [.., var last])
            return;
        var place = flag.WorldPosition.X;
        if (ZGameClass.level == 0 && !last.isDie && last.Node.WorldPosition.X - place < TentGivesWay) last.Harm(last.maxHp);
        if (Type == LevelType.Boss && place > BossWakesAt) last.Node.Get<BossStartShow>()?.StartShow();
        // A siege is won once the camp falls, whoever still stands before it; a hunt needs the
        // whole list down.
        if (Type switch
            {
                LevelType.SiegeLevel => last.isDie,
                LevelType.HuntingLevel => stage.foes.TrueForAll(foe => foe.isDie),
                LevelType.FleeLevel => place > Refuge,
                LevelType.Boss => HasRested(last.isDie),
                _ => false,
            }) guiCamera.TryWin();
    }

    // A beaten boss says its last words before the play is won.
    private bool HasRested(bool isDown)
    {
        // While the boss stands, the mark follows the clock and the gap stays 0. It freezes at the
        // fall, so the wait of 4 seconds counts from there.
        if (!isDown) _bossFell = Now.Game;
        return Now.Game - _bossFell > AfterBoss;
    }
}
