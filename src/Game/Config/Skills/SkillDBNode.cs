namespace Lantern.Game.Config;

/// <summary>A skill: kind, targets, ranges, buffs, cool-down and look.</summary>
public class SkillDBNode
{
    public int Id { get; set; }
    public string Name { get; set; } = "";
    /// <summary>What a plain attack becomes in the fever: the texts of its name and its description.</summary>
    public string FeverSkillDesc { get; set; } = "";

    // The text ids of name and description, for the player's language.
    public int NameID { get; set; }
    public int SkillDescID { get; set; }

    public int IconId { get; set; }
    public string inBattleCardPic { get; set; } = "";

    /// <summary>A <see cref="SkillEnum.SkillType"/>.</summary>
    public int SkillType { get; set; }

    public int SkillLevel { get; set; }

    /// <summary>Seconds.</summary>
    public float skillCD { get; set; }

    public float EventProbability { get; set; }
    public int CostMP { get; set; }
    public int targetLockedMode { get; set; }
    public int TargetFlag { get; set; }
    public int TargetNum { get; set; }
    public int AttackDistance { get; set; } = 10;
    public int effectiveDistance { get; set; }
    public int skillRunDistance { get; set; } = -1;
    public int damageAreaMode { get; set; }
    public int damageRange { get; set; }
    public float EnemyBuffExtraRate { get; set; }
    public int attackIsAddBuff { get; set; }

    /// <summary>"buff|weight,…": a weight up to 1 is a chance, above 1 a share.</summary>
    public string attackBuffList { get; set; } = "";

    public int OurTargetType { get; set; }
    public int OurTargetFlag { get; set; }
    public int OurTargetCount { get; set; }
    public int ourIsAddBuff { get; set; }
    public string ourBuffList { get; set; } = "";
    public int ourHasRestore { get; set; }
    public float OurRestore { get; set; }

    /// <summary>The factor on the attack.</summary>
    public float AttackDamage { get; set; }

    /// <summary>Seven switches: physical, fire, ice, lightning, dark, armour, reduction.</summary>
    public string AttackDamageType { get; set; } = "";

    public int AbnormalDamageBool { get; set; }
    public string skillPrefab { get; set; } = "";
    public string SkillAudioEffect { get; set; } = "";
    public string summonsID { get; set; } = "";
    public string direction { get; set; } = "";
    public string SwitchableWeather { get; set; } = "";
    public string changeWeatherPrefabName { get; set; } = "";
    public string SubSkill { get; set; } = "";
    public bool EnableSkillTree { get; set; }
    public int SkillUnlockedLevel { get; set; }
    public string skillUnlockedItem { get; set; } = "";
    public string skillUnlockedProp { get; set; } = "";

    // The English spell that the player speaks to free the skill, its meaning in Chinese, and its sound.
    public string curses { get => field.Replace('#', ':'); set; } = "";
    public string curses_cn { get; set; } = "";
    public string cursesbgm { get; set; } = "";

    public bool IsFever { get; set; }
    public int ViewId { get; set; }
    public int skillFlag { get; set; }
    public int HasDamage { get; set; }
    public int AttackTargetCount { get; set; }
    public int DamageCount { get; set; }

    private const int FullScreen = (int)SkillEnum.TargetLockedMode.FullScreen;

    public string SkillDesc { get => field.Replace('#', ':'); set; } = "";

    public bool isActiveSkill => SkillType is 1 or 9 or 24;
    public bool isFullScreenAOE => targetLockedMode == FullScreen && TargetNum == 1;

    public bool isAOE => (SkillEnum.TargetLockedMode)targetLockedMode switch
    {
        SkillEnum.TargetLockedMode.FullScreen => true,
        SkillEnum.TargetLockedMode.FrontRow or SkillEnum.TargetLockedMode.Middle or SkillEnum.TargetLockedMode.BackRow
            or SkillEnum.TargetLockedMode.Random => TargetNum > 1,
        _ => false,
    };

    public Vector3 ForceDirection => ColumnText.Point(direction);

    /// <summary>The weathers that the skill can switch to.</summary>
    public List<int> SwitchableWeatherInfo =>
        field ??= ColumnText.Texts(SwitchableWeather, ",").Select(CommonFunction.ConvertInt).Where(weather => weather != 0).ToList();

    /// <summary>The sound of each part of a cast, from "part,clip,delay|…".</summary>
    public Dictionary<string, SkillAudioInfo> getSkillAudioInfos() => ColumnText.Texts(SkillAudioEffect, "|")
        .Select(entry => entry.Split(','))
        .Where(entry => entry[0] != "")
        .ToDictionary(
            entry => entry[0],
            entry => new SkillAudioInfo(entry.ElementAtOrDefault(1) ?? "", entry.Length > 2 ? CommonFunction.Convertfloat(entry[2]) : 0));
}

/// <summary>A clip and the seconds before it starts.</summary>
public record struct SkillAudioInfo(string audioClip, float delay);
