namespace Lantern.Game.BattleUi;

/// <summary>Look-ups and formats that the battle's screens share.</summary>
public static partial class BattleViewUtility
{
    public const string MONSTERCOMMONCARD = "MonsterCommonCard", OwnCard = "zhujue@01";

    public static string NORMALMONSTERFRAME => ConfigManager.Constant(nameof(NORMALMONSTERFRAME));
    public static string ELITEMONSTERFRAME => ConfigManager.Constant(nameof(ELITEMONSTERFRAME));
    public static string SKILLMONSTERFRAME => ConfigManager.Constant(nameof(SKILLMONSTERFRAME));
    public static string CAPTAINMONSTERFRAME => ConfigManager.Constant(nameof(CAPTAINMONSTERFRAME));
    public static string MONSTERBG => ConfigManager.Constant(nameof(MONSTERBG));

    /// <summary>The default skill of each race, both as text.</summary>
    public static Dictionary<string, string> RaceAndDefaultSkill => field is { Count: > 0 } ? field : field = ReadDefaultSkills();

    /// <summary>The template of a unit's card in a battle: own cards stand in the console, a foe's floats over its puppet.</summary>
    public static string getDefaultCardID(Entity entity) => entity is MonsterEntity ? MONSTERCOMMONCARD + "@01" : OwnCard;

    /// <summary>A number of at most six figures, with K, M or B where needed.</summary>
    public static string ChangeNumUnit(float num) => (double)num switch
    {
        > 1e10 and var n => $"{Math.Floor(n / 1e9):0}B",
        > 1e7 and var n => $"{Math.Floor(n / 1e6):0}M",
        > 1e5 and var n => $"{Math.Floor(n / 1e3):0}K",
        var n => $"{Math.Floor(n):0}",
    };

    public static Color Bytes(int red, int green, int blue) => new(red / 255f, green / 255f, blue / 255f);

    public static string? GetPlayDefaltSkill() => RaceAndDefaultSkill.GetValueOrDefault(RoleManager.Instance.GetRaceId().ToString());

    public static LevelDBNode? GetCurrentLevelDBNode() => LevelSelectModelVo.Instance.GetCurrentLevelDBNode();

    public static FightCardView? GetFightCardByRole(Role? role) => FightManager.Current?.getFightCardViewByRole(role);

    /// <summary>A unit's buffs, each kind once with how many there are; null if their total is still <paramref name="count"/>.</summary>
    public static List<(BufferData Buff, int Stacks)>? GetBuffs(FoeControl? foeControl, ref int count, bool careIcon)
    {
        var buffs = foeControl?.foeData?.bufferList.FindAll(buff => !careIcon || buff.bufferData?.IconId is { Length: > 0 }) ?? [];
        if (buffs.Count == count) return null;
        count = buffs.Count;
        return [.. buffs.GroupBy(buff => buff.bufferID).Select(kind => (kind.Last(), kind.Count()))];
    }

    public static void OpenPanel(string id, object? data) => UIManager.Instance.OpenPanel(id, data);

    public static void ClosePanel(string id) => UIManager.Instance.ClosePanel(id);

    public static void LoadSkillIcon(int skillId, Picture? picture)
    {
        if (SkillSystem.getInstance.getSkillDBNodeBySkillId(skillId) is { } skill)
            picture?.Image = ResourcesManager.LoadTexture("skill_Common", skill.IconId.ToString());
    }

    public static void LoadSprite(string id, Picture? picture)
    {
        if (picture == null) MyDebug.LogError(id + " sprite null");
        else picture.Name = id;
    }

    public static void LoadSprite(int id, Picture? picture) => LoadSprite($"{id}", picture);

    /// <summary>The height of a grid of one column; -1 without a grid.</summary>
    public static float GetOneRowTabelHeight(Grid? table) => table == null ? -1
        : table.Node.Children.Sum(row => row.Get<Widget>()?.Height ?? 0) + Math.Max(table.Node.Children.Count - 1, 0) * table.Padding.Y;

    public static string PrintPublicProperties(object record) =>
        string.Concat(record.GetType().GetProperties().Select(property => $"{property.Name}: {property.GetValue(record)}\n"));

    public static void LoadTexture(string iconId, Picture? picture)
    {
        if (picture == null) MyDebug.LogError("texture null");
        else picture.Image = ResourcesManager.LoadTexture("monster_smallicon_Common", iconId);
    }

    private static Dictionary<string, string> ReadDefaultSkills()
    {
        Dictionary<string, string> skills = [];
        foreach (var entry in ConfigManager.Constant("DefaultAttackSkillInfo").Split(','))
        {
            if (entry.Split('|') is [not "" and var race, not "" and var skill] && !skills.TryAdd(race, skill))
                MyDebug.LogError("种族默认id的种族重复");
        }
        return skills;
    }
}
