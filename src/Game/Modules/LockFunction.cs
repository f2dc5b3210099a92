namespace Lantern.Game.Modules;

/// <summary>Answers whether a feature is still locked for the player and, on request, says why.</summary>
public class LockFunction : Singleton<LockFunction>
{
    private const int NeedsPlayerLevelText = 10002011, NeedsWonLevelText = 10002012, NotOpenYetText = 10002004;

    /// <summary>The campaign, once its module is there; before that nothing is won.</summary>
    public IProgress? Progress { get; set; }

    /// <summary>Unpublished builds unlock everything.</summary>
    public bool pass => AppConfig.Instance is not { isPublish: true };

    public bool IsLock(ModuleType moduleType, bool tips = false) => IsLock(moduleType.ToString(), tips);

    public bool IsLock(string configName, bool tips = false) =>
        IsLock(ConfigManager.Instance.GetOpenFuncitonByName(configName), tips, true);

    public bool IsLock(int id, bool tips = false, bool isPlaySound = true) =>
        IsLock(ConfigManager.Instance.GetOpenFuncitonByID(id), tips, isPlaySound);

    /// <summary>Applies a row's rule: "player level,level to be won,tutorial step".</summary>
    public bool Analysis(OpenFunctionDBNode? config, bool tips, bool isPlaySound)
    {
        if (config == null || string.IsNullOrEmpty(config.parameter))
        {
            MyDebug.LogWarning(config == null ? "没有找到对应数据 openfunction" : "表中有空数据 请检查配置表 ");
            return false;
        }

        var rule = Array.ConvertAll(config.parameter.Split(','), int.Parse);
        if (rule is not [var playerLevel, var levelId, var step, ..])
            throw new FormatException($"Unlock rule of {config.name} is too short.");
        if (!IsLv(playerLevel) && !IsLevel(levelId) && !IsGuide(step)) return false;
        if (!tips) return true;

        var waitsForTutorial = !IsLv(playerLevel) && !IsLevel(levelId);
        if (isPlaySound || waitsForTutorial) DispatchMethod.dispatchEvent(RhythmEvents.SOUND_UI, UISoundType.Deficiency);
        Tips.CreateTipsText(waitsForTutorial ? this.GetText(config.nameID) : Reason(config, playerLevel, levelId));
        return true;
    }

    /// <summary>Why a feature is still locked; empty when it is open.</summary>
    public string WhyLocked(ModuleType moduleType) => IsLock(moduleType)
        && ConfigManager.Instance.GetOpenFuncitonByName(moduleType.ToString()) is { } config
        && ColumnText.Ints(config.parameter, ",") is [var playerLevel, var levelId, ..] ? Reason(config, playerLevel, levelId) : "";

    public bool IsLevelOpen(int levelId) => Progress?.CheckLevelOpen(levelId) == true;

    /// <summary>The player's level is below <paramref name="i"/>.</summary>
    public bool IsLv(int i) => RoleManager.Instance.GetLevel() < i;

    /// <summary>Campaign level <paramref name="i"/> is not won yet; the levels before the highest won one count as won.</summary>
    public bool IsLevel(int i)
    {
        if (i is 0 or -1) return false;
        return ConfigManager.Instance.getLevelByDBNode(i) is not { } level || Progress?.HasWon(level) != true;
    }

    /// <summary>The tutorial runs, and has not reached step <paramref name="i"/>.</summary>
    public bool IsGuide(int i) => i != -1 && GuideVo.Instance(0).curGuideNode?.id < i;

    private bool IsLock(OpenFunctionDBNode? config, bool tips, bool isPlaySound) =>
        !pass && !ActiveSystemVo.Instance.WasOpen(config?.id ?? 0) && Analysis(config, tips, isPlaySound);

    private string Reason(OpenFunctionDBNode config, int playerLevel, int levelId) =>
        IsLv(playerLevel) ? this.GetText(NeedsPlayerLevelText, 0, playerLevel)
        : ConfigManager.Instance.getLevelByDBNode(levelId) is { } level
            ? this.GetText(NeedsWonLevelText, 0, LevelTexts.Title(level))
            : this.GetText(config.nameID) + this.GetText(NotOpenYetText);
}
