namespace Lantern.Game.Items;

/// <summary>Which soul weapons exist, which are cast, which is enabled for each weapon type, and the star that they share.</summary>
[Lasts(One.Login)]
public partial class WeaponSoulVo : Singleton<WeaponSoulVo>
{
    /// <summary>The enabled soul of this weapon type fights as a card of the line-up.</summary>
    public const int CardWeaponType = 1001;

    /// <summary>Shows all soul weapons, or why there are none yet.</summary>
    public static void OpenPage()
    {
        if (!LockFunction.Instance.IsLock(ModuleType.WeaponSoulModule, tips: true)) UIManager.Instance.OpenPanel(UIConfig.WeaponSoulShow);
    }

    /// <summary>The same from the empty place in the line-up, which only takes swords. If another kind is in use, a tip says so.</summary>
    public static void OpenFromItsPlace()
    {
        OpenPage();
        if (Instance.FirstInUse is { Name: var name })
            DisplayLanguage.Tip($"{DisplayLanguage.Quoted(name)}一直在帮你。这个位子只有剑能站。",
                $"{name} has been helping you all along. Only swords fit here.");
    }

    /// <summary>The player has chosen since the list was last sent.</summary>
    public bool isChaneged;

    private readonly OrderedDictionary<int, List<SoulVo>> m_SoulBuild = [];

    // By UUID, so that a soul which reaches the bag after the list is not lost from it.
    private readonly OrderedDictionary<int, string> m_EnableSoul = [];

    private readonly OrderedDictionary<int, List<SoulVo>> m_CastSoul = [];
    private int m_CurSoulStarID;

    public int SystemStar { get; set; }

    /// <summary>The soul that was shown with the last star-up request.</summary>
    public int CurSoulStarID => m_CurSoulStarID;

    /// <summary>The owned souls by weapon type.</summary>
    public IReadOnlyDictionary<int, List<SoulVo>> DicCastSoul => m_CastSoul;

    /// <summary>All souls by weapon type, owned or not.</summary>
    public OrderedDictionary<int, List<SoulVo>> SoulBuild
    {
        get
        {
            if (m_SoulBuild.Count == 0) InitAllWeaponType();
            return m_SoulBuild;
        }
    }

    /// <summary>The enabled soul of each weapon type that has one.</summary>
    public Dictionary<int, SoulVo> DicEnableSoul =>
        m_EnableSoul.Keys.Select(type => FindSoulEnable(type, 0)).OfType<SoulVo>().ToDictionary(soul => soul.weaponType);

    public SoulVo? CurrentEnableSoul => FindSoulEnable(CardWeaponType, 0);

    /// <summary>One of the soul weapons in use, to show for them all: the one with a card, if there is one.</summary>
    public SoulVo? FirstInUse => CurrentEnableSoul ?? DicEnableSoul.Values.FirstOrDefault();

    /// <summary>Files a soul that the bag has received.</summary>
    public void UpdateSoulList(SoulVo svo)
    {
        if (!m_CastSoul.TryGetValue(svo.weaponType, out var cast)) m_CastSoul[svo.weaponType] = cast = [];
        if (!cast.Exists(soul => soul.UUID == svo.UUID)) cast.Add(svo);
        WeaponSoulStarDBNode.SoulBonus = GetAllSoulAttr();
    }

    public int GetAllSoulCastNum() => DicCastSoul.Values.Sum(cast => cast.Count);

    /// <summary>By how many percent the cast souls raise what the enabled one gives.</summary>
    public float GetAllSoulAttr() =>
        GetAllSoulCastNum() * (ConfigManager.Instance.GetConfigureNodeByName("soulWeaponBonus")?.AsInt ?? 0) / 100f;

    public int GetWeaponCastSoulNum(int type) => DicCastSoul.GetValueOrDefault(type)?.Count ?? 0;

    public bool IsSoulEnable(int type, int id) => FindSoulEnable(type, 0)?.soulID == id;

    public bool IsSoulCast(int type, int id) => id != 0 && FindSoulCast(type, id) != null;

    // For the four searches, id 0 means any soul of the type.
    public SoulVo? FindSoulEnable(int type, int id) =>
        m_EnableSoul.TryGetValue(type, out var uuid) ? Among(m_CastSoul, type, id).FirstOrDefault(soul => soul.UUID == uuid) : null;

    public SoulVo? FindSoulCast(int type, int id) => Among(m_CastSoul, type, id).FirstOrDefault();

    public SoulVo? FindSoul(int type, int id) => Among(SoulBuild, type, id).FirstOrDefault();

    public SoulVo? GetWeaponSoul(int type, int id) => FindSoulEnable(type, id) ?? FindSoulCast(type, id) ?? FindSoul(type, id);

    /// <summary>All souls: the enabled ones, the cast ones, then the rest.</summary>
    public List<SoulVo> SortSoul() => [.. SoulBuild.Values.SelectMany(souls => souls).OrderByDescending(soul => soul.soulState)];

    /// <summary>The player's choice. It counts only for a cast soul of a weapon type that the server has listed.</summary>
    public void SetEnableSoul(SoulVo svo)
    {
        if (m_EnableSoul.ContainsKey(svo.weaponType) && FindSoulCast(svo.weaponType, svo.soulID) is { } owned)
            m_EnableSoul[svo.weaponType] = owned.UUID;
    }

    /// <summary>Reads the server's list "type,UUID|type,0".</summary>
    public void AllEnableSoul(string text)
    {
        foreach (var entry in CommonFunction.RemoveTerminate(text).Split('|'))
        {
            if (entry.Split(',') is [var type, var uuid] && int.TryParse(type, out var weaponType)) m_EnableSoul[weaponType] = uuid;
        }
    }

    public void CS_SOUL_WEAPON_MAKE(SoulVo svo) => RoleManager.Request(SoulMasterEvents.CS_SOUL_WEAPON_MAKE, svo.soulID);

    public void CS_SOUL_WEAPON_UP_STAR(SoulVo svo)
    {
        m_CurSoulStarID = svo.soulID;
        RoleManager.Request(SoulMasterEvents.CS_SOUL_WEAPON_UP_STAR);
    }

    /// <summary>Sends the enabled souls if the player has chosen.</summary>
    public void CS_SYNC_DATA()
    {
        if (!isChaneged || m_EnableSoul.Count == 0) return;
        isChaneged = false;
        var list = string.Join('|', m_EnableSoul.Select(entry => $"{entry.Key},{entry.Value}"));
        RoleManager.Request(NetEvents.CS_SYNC_DATA, (int)DataSyncSource.WeaponSoul, list);
    }

    private void InitAllWeaponType()
    {
        foreach (var type in (ConfigManager.Instance.GetAllWeaponSoulBaseDBNode() ?? []).GroupBy(row => row.Type))
            m_SoulBuild[type.Key] = [.. type.Select(row => SoulVo.Of(row.id))];
    }

    private static IEnumerable<SoulVo> Among(OrderedDictionary<int, List<SoulVo>> souls, int type, int id) =>
        souls.GetValueOrDefault(type)?.Where(soul => id == 0 || soul.soulID == id) ?? [];
}
