/*
 * Runs one row of a battle story. ExecuteItem checks the row's conditions, drops it if it is
 * cancelled or expired, and otherwise plays bubbles and sound, changes variables and counts the
 * run. Rows influence each other through GlobalVariables, which IsVariable reads and SetVariable
 * writes, and through the isRemove mark.
 */
namespace Lantern.Game.Story;

// The conditions of a row, its effects, and how often it runs.
public static partial class BattleStoryManager
{
    /// <summary>
    /// None and Once are both -1 but belong to different fields: None switches a condition off,
    /// Once is a value of isRepeat.
    /// </summary>
    private const int None = -1, Once = -1, Counted = 3, UntilTime = 4, OverUnits = 1, WithVoices = 2;

    /// <summary>
    /// May remove the row from the list, so a caller must not run a foreach over that same list. A
    /// task skips the buff and weather tests, but not the variables.
    /// </summary>
    public static void ExecuteItem(Role? role, BattleStoryDBNode item, List<BattleStoryDBNode> list, bool isTask)
    {
        if (!IsVariable(item) || !(isTask || (IsBuffTest(role, item) && IsWeatherTest(item)))) return;
        if (item.isRemove || (item is { isRepeat: 1, repeatType: UntilTime } && Elapsed > item.repeatEvent))
        {
            list.Remove(item);
            return;
        }
        // Cancelled rows are only marked; each leaves its list when its own turn comes and its
        // conditions hold.
        item.RemoveList.ForEach(cancelled => cancelled.isRemove = true);
        CreateBubble(role, item);
        CreateSound(item);
        SetVariable(item);
        RemoveItem(list, item);
    }

    /// <summary>Takes a row out when it has run as often as it may.</summary>
    private static void RemoveItem(List<BattleStoryDBNode> list, BattleStoryDBNode item)
    {
        // A repertCount of 3 allows three runs: it falls to 2, 1 and 0, and the third run removes
        // the row.
        if (item.isRepeat == Once || (item is { isRepeat: 1, repeatType: Counted } && --item.repertCount <= 0)) list.Remove(item);
    }

    /// <summary>
    /// A variable that was never set counts as 0, and a row without wanted variables passes.
    /// </summary>
    public static bool IsVariable(BattleStoryDBNode row) =>
        row.variableTables.All(wanted => GlobalVariables.GetValueOrDefault(wanted.Key) == wanted.Value);

    public static bool IsBuffTest(Role? role, BattleStoryDBNode row)
    {
        // Otherwise one buff of the wanted kind is enough, or all listed ids must be present. The
        // pattern also rejects an empty list, for which TrueForAll would be true. Without a role
        // there are no buffs, so the test fails.
        if (row.isBuff == None) return true;
        var buffs = role?.foeControl?.foeData?.bufferList ?? [];
        return buffs.Exists(buff => (int)buff.Kind == row.isBuffType)
            || (row.buffDBIds is [not None, ..] && row.buffDBIds.TrueForAll(id => buffs.Exists(buff => buff.bufferID == id)));
    }

    public static bool IsWeatherTest(BattleStoryDBNode row) => row.isWeather == None || PVEObjectsManager.Instance.GetWeathers()
        .Exists(weather => weather.LevelNode is { } node && GameConfigSpace.Static_GetWeatherMap(node.TeamID) == row.weatherType);

    public static void CreateBubble(Role? role, BattleStoryDBNode row)
    {
        if (row.bubbleType != OverUnits) return;
        foreach (var speaker in Speakers(role, row.bubbleTargets))
        {
            // The list can hold null, for instance the acting role when none was given, so this is
            // asked before the creator is touched.
            if (speaker.Alive()) speaker.roleDialogueCreator.ReStart(row.bubbleDBIds);
        }
    }

    public static void CreateSound(BattleStoryDBNode row)
    {
        if (GameMusicSpace.Static_IsPlayNewSound)
            RoleDialogueMusicCreator.Static_Restart(row.soundDBIds, row.bubbleType == WithVoices ? row.bubbleDBIds : [], row.Level);
    }

    public static void SetVariable(BattleStoryDBNode row)
    {
        foreach (var (id, change) in row.finishVariables)
        {
            // With a variable at 3, "=5" starts from 0 and sets 5, while "5" adds to it and gives
            // 8.
            var from = change.StartsWith('=') ? 0 : GlobalVariables.GetValueOrDefault(id);
            GlobalVariables[id] = from + CommonFunction.ConvertInt(change.Replace("=", ""));
        }
    }

    /// <summary>
    /// The first number picks the rule, later ones are its arguments. Rule 4 picks one soldier by
    /// chance; without soldiers, or with arguments missing, nobody speaks.
    /// </summary>
    private static List<Role?> Speakers(Role? acting, List<int> rule) => rule switch
    {
        [1, ..] => [acting],
        [2, ..] => [riziz],
        [3, ..] => [.. mTeam1.Where(member => member.mEntity is HeroEntity)],
        [4, ..] when mTeam1.FindAll(member => member.mEntity is SoldierEntity) is [_, ..] soldiers =>
            [soldiers[Chance.Int(0, soldiers.Count)]],
        [5, var model, ..] => [.. mTeam1.Where(member => member.mEntity?.getModelId() == model)],
        [6, var node, var sequence, ..] => [OnStage(BattleStoryDBNode.UuidOf(node, sequence))],
        _ => [],
    };
}
