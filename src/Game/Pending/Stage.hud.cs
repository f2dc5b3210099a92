/*
 * Supplies what the battle stage needs to run a fight: creation, start, pause, scale, extra
 * skills, and the level's tasks and verdict. The fields keep what callers write, but the methods
 * change none of them, so pauseFight, for example, leaves isPause as it was.
 */
namespace Lantern.Game.Pending;

public class ScreenVo;
public class Level_BGM : Component { public Clip? mLvBGM, mLvBeatMusicBGM; }
/// <summary>
/// Numbering starts at 4, so an unset value is 0 and matches no name.
/// </summary>
public enum PveWinType { WinTime = 4 }
public partial class FightCardVo
{
    public CardType CardType;
    public FoeDBNode? GetMonsterDBNode() => null;
    public SkillDBNode? GetSkillDBNode() => null;
}
public partial class Fight
{
    /// <summary>
    /// Static, so a change applies to all fights at once, unlike the flags and timers below.
    /// </summary>
    public static float extraSkillPlayTime = 1;
    public bool isFighting, isPause, isExtraPause, hasExtraSkill;
    public float startTimer, endTimer, fightTime;
    public int leftTimer;
    public List<Role> enemys = [];
    public void startFight() { }
    public void stopFight() { }
    public void pauseFight() { }
    public void resumeFight() { }
    public void pauseFightSkill() { }
    public void resumeFightSkill() { }
    public void setFightScale(float scale) { }
    public void freshUI(IReadOnlyList<Node> enemyUI, IReadOnlyList<Node> myUI) { }
    public void addExtraSkill(MySkillBase copy) { }
    public void removeExtraSkill(MySkillBase copy) { }
}
public partial class FightManager
{
    /// <summary>
    /// Null even after createFight, which does not register its result, so callers must check it.
    /// </summary>
    public static Fight? Current => null;
    /// <summary>
    /// A long index selects this overload, while an int selects the one taking a level id; the
    /// argument's type decides which lookup runs.
    /// </summary>
    public Fight? getFight(long index) => null;
    /// <summary>
    /// Returns a new Fight at each call, even for a repeated index, and the caller must keep the
    /// reference because getFight will not find it.
    /// </summary>
    public Fight createFight(long index) => new();
    public bool destoryFight(long index) => false;
}
public partial class PVEManager
{
    /// <summary>
    /// Answers false at each call, so code that waits for a claimed verdict does not go ahead.
    /// </summary>
    public bool ClaimVerdict() => false;
    public void PopUpFailure() { }
    public void SetLevelConditions(LevelStarConditionType type, int value) { }
}
public partial class PVEScreenModule { public Node? currentLevelPrefab; }
public partial class PVEObjectsManager
{
    public bool IsFightVictory;
    public Dictionary<int, TaskDBNode> leftLevelTasks = [];
    public void Reset() { }
    /// <summary>
    /// Chosen over the other FightVictory by the enum type alone: PveWinType here, WinType there.
    /// </summary>
    public void FightVictory(PveWinType type) { }
    public void FinishSomeLevelTask(TaskDBNode task) { }
}
public partial class CombatStatisticsVo
{
    public bool IsTimeOut, isBuffed;
    public void StartLineCharData() { }
    public void StopLineCharData(object? _) { }
}
