/*
 * Runs a wave-defence play from its first wave to its victory. OnFirst switches the component off
 * on other kinds of level; otherwise OnFrame, while the game is being played, sends waves by the
 * clock, ends a timed wall bonus, updates the countdown and looks for the end. Units come from a
 * pool that GetPosition fills and StartDefend shows again. AllEnemyControl gathers them as they
 * enter its volume, and its emptied list, once the last wave is out, starts the coins and then the
 * win.
 */
namespace Lantern.Game.Legacy.Drum;

/// <summary>A play in which the army holds its place while enemies come in waves. After the last, coins rain, and it is won.</summary>
public class DefendLevel : Component
{
    private const float Heal = 10, JoinSeconds = 2, AfterRain = 3;
    private const float FewWaves = 5, LineAbove = 12;
    private const int Coins = 10;

    /// <summary>Where the coins appear.</summary>
    public Vector3 goldPosition = new(2, 12, 0);

    public PlayersProperty? buliding;

    /// <summary>A wall made stronger for a while: until when, and by how much.</summary>
    public float defenseEndTime, defense;
    public bool isDefense;

    /// <summary>
    /// Every unit made here, shown or hidden; a hidden one counts as free for reuse.
    /// </summary>
    private readonly List<PlayersProperty> enemyPosition = [];
    private DefendList[] defendList = [];
    private SceneStart sceneStart = null!;
    private GUICamera guiCamera = null!;
    private AllEnemyControl allEnemyControl = null!;
    private float nextDefendTime, nextCheckTime;
    /// <summary>
    /// The -1 can never equal a countdown, which is at least 0, so the first call of ShowSeconds
    /// writes the text.
    /// </summary>
    private int indext, _seconds = -1;
    private bool isEnd;

    private static bool IsOn => LevelOptation.LevelTypes[ZGameClass.level] == LevelType.DefendLevel;

    /// <summary>Sends a wave, and answers the seconds until the next.</summary>
    public float StartDefend(int wave)
    {
        foreach (var (place, kind) in defendList[wave].intList.Index())
        {
            var enemy = GetPosition(kind);
            // The upper bound of Chance.Int is exclusive, so the shift is -2 to 1: the third unit
            // (place 2) lands 0 to 3 to the right of this node.
            enemy.Node.WorldPosition = Node.WorldPosition + new Vector3(place + Chance.Int(-2, 2), 0, 0);
            // Must happen before the next GetPosition call, or a second unit of the same kind in
            // this wave would be this one again.
            enemy.Node.Shown = true;
            enemy.Node.Get<EnemyControl>()!.RestartShow();
            (enemy.positionMove!.isControlTargetMove, enemy.positionMove.playerState) = (true, PlayerState.ToTargetMove);
        }
        return defendList[wave].nextTime;
    }

    /// <summary>An idle unit of this kind, or a new one.</summary>
    public PlayersProperty GetPosition(int kind)
    {
        if (enemyPosition.Find(unit => !unit.Node.Shown && unit.StateIndext == kind) is { } idle) return idle;
        var made = Content.Make($"DrumCaller_{kind}@01", Node.Parent, shown: false)!;
        made.Name += "_" + GameData.getGUIID;
        var unit = made.Get<PlayersProperty>()!;
        // The kind doubles as marching rank, and AllEnemyControl keeps only units whose rank is in
        // its list.
        unit.StateIndext = unit.queueIndext = kind;
        // Done once, when the unit is made, and not on reuse. Ten waves give 5 / 10 = 0.5; five or
        // fewer give 1.
        StageFoes.Strengthen(unit, Math.Min(1, FewWaves / defendList.Length));      // where many come, each is weaker
        // Runs before the unit joins the pool, so it is never paired with itself.
        foreach (var other in enemyPosition) Space.Ignore(other.Node.Get<Walker>()!, made.Get<Walker>()!);
        enemyPosition.Add(unit);
        return unit;
    }

    protected override void OnFirst()
    {
        Enabled = IsOn;
        if (!IsOn) return;
        defendList = LevelOptation.EnemyLists[ZGameClass.level];
        (sceneStart, guiCamera, allEnemyControl) =
            (DrumBox.Find<SceneStart>()!, DrumBox.Find<GUICamera>()!, DrumBox.Find<AllEnemyControl>()!);
        guiCamera.defendObject.Shown = true;
        DrumBox.Find<PlayerControl>()!.HitTypeMoveEvent += TypeMoveEvent;
    }

    protected override void OnFrame()
    {
        if (ZGameClass.GameState == ZGameClass.Playing) CheckDefend();
    }

    private void CheckDefend()
    {
        // Waves go by time alone, whether or not the one before is beaten. StartDefend gets the
        // index from 0, and the label below raises it, so the first wave reads 1.
        if (Now.Game > nextDefendTime && indext < defendList.Length)
        {
            (nextDefendTime, nextCheckTime) = (Now.Game + StartDefend(indext), Now.Game + JoinSeconds);
            guiCamera.defendIndext.Text = $"{DrumText.Part(DrumText.WavesText, 2)}{++indext}/{defendList.Length}";
        }
        if (isDefense && Now.Game > defenseEndTime)
        {
            isDefense = false;
            (buliding as BuildingProperty)?.defendMeshRenderer?.Shown = false;
            // Takes back exactly the amount in the defense field, so that must not change while
            // the bonus runs.
            buliding?.defense -= defense;
        }
        // The cast drops fractions: 2.9 seconds show as 2, and the text goes blank during the last
        // second.
        ShowSeconds((int)Math.Max(0, nextDefendTime - Now.Game));
        CheckEnd();
    }

    private void ShowSeconds(int left)
    {
        if (left == _seconds) return;
        _seconds = left;
        guiCamera.defendLevelShow.Text =
            left == 0 ? "" : DrumText.Part(DrumText.WavesText) + left + DrumText.Part(DrumText.WavesText, 1);
        guiCamera.defendIndext.Node.Position = new Vector3(0, left == 0 ? 0 : LineAbove, 0);
    }

    private void CheckEnd()
    {
        // Units enter haveList only on meeting the group's volume, so the list may still be empty
        // just after a wave is sent; nextCheckTime allows two seconds for that.
        if (isEnd || indext < defendList.Length || Now.Game <= nextCheckTime || allEnemyControl.haveList.Count > 0) return;
        isEnd = true;
        Run(ShowGold(Coins));
    }

    private IEnumerator<Rest> ShowGold(int count)
    {
        for (var i = 0; i < count; i++)
        {
            var coin = Content.Make("DrumCoin@01", Node.Parent)!;
            // Read anew for each coin, so the rain follows the flag if it moves.
            coin.WorldPosition = sceneStart.havePlayrObject[0].WorldPosition + goldPosition + new Vector3(Chance.Float(-1, 1), 0, 0);
            coin.Get<Gold>()!.DefendState();
            yield return Rest.Seconds(Chance.Float(0.3f, 0.5f));
        }
        // Ten pauses of 0.3 to 0.5 seconds and these three put the win about 6 to 8 seconds after
        // the first coin.
        yield return Rest.Seconds(AfterRain);
        guiCamera.GameEnd(GUICamera.Won);
    }

    /// <summary>A march cannot go anywhere here: it heals the army instead.</summary>
    private void TypeMoveEvent()
    {
        // Healing stops at maxHp: a unit at 95 of 100 gains 5, not 10. The dead stay dead.
        foreach (var unit in sceneStart.havePlayerProperty.Where(unit => !unit.isDie && unit.hp < unit.maxHp))
            unit.ChangeHp(Math.Min(Heal, unit.maxHp - unit.hp));
    }
}
