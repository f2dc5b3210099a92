namespace Lantern.Game.Rhythm;

/// <summary>Which two-drum sequences the present level allows.</summary>
[Lasts(One.Login)]
public class PianoInputUI : Singleton<PianoInputUI>
{
    private const int FirstAlwaysOpen = 7;

    // The arena's ring leaves no room to march, unless there are towers to march against.
    private const string RingCommands = "1,3,4,5,6", TowerCommands = "1,2,3,4,5,6";

    /// <summary>The sequences by the numbers of a level's <c>comboIcon</c>; 0 stands for none.</summary>
    public readonly string[] key = ["||||||||||||||||||||", .. PianoInputVo.CommandDrums];

    public readonly OrderedDictionary<string, bool> m_dic = [];

    /// <summary>Whether the unit through which the player fights has brought an ultimate.</summary>
    public static bool DazhaoKey => SceneManager.curScene?.mGetMyPlayer()?.mEntity?.getBigSkill() > 0;

    private static string ArenaCommands => SceneManager.curScene?.getScenesBuildingEntitys().Count > 0 ? TowerCommands : RingCommands;

    private static bool IsLimited => GameData.CurrentScene is FightType.PVE or FightType.PVP;

    public void ReSet()
    {
        m_dic.Clear();
        if (!IsLimited) return;
        var level = ConfigManager.Instance.getLevelByDBNode(LevelSelectModelVo.Instance.getCurrentLevelId(false));
        var commands = GameData.CurrentScene == FightType.PVP ? ArenaCommands : level?.comboIcon;
        if (string.IsNullOrEmpty(commands)) return;
        var open = commands.Split(',').Select(int.Parse).ToList();
        for (var i = 1; i < key.Length; i++) m_dic[key[i]] = i >= FirstAlwaysOpen || open.Contains(i);
    }

    public bool GetOrder(string sequence) =>
        !IsLimited || !m_dic.TryGetValue(sequence, out var open) || (open && (sequence != PianoInputVo.UltimateDrums || DazhaoKey));

    /// <summary>Whether each command is open, in the order of <see cref="key"/> from 1 on. Empty where all are.</summary>
    public List<bool> GetList() => IsLimited ? [.. m_dic.Values] : [];
}
