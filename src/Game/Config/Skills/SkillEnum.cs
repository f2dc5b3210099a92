namespace Lantern.Game.Config;

/// <summary>The values of a skill row's columns.</summary>
public static class SkillEnum
{
    /// <summary>The kind by which a unit looks its skills up; the ultimate's kind 4 has no name.</summary>
    public enum SkillType
    {
        None = 0,
        ActiveSkills = 1,
        PassiveSkill = 2,
        PofanSkill = 5,
        DefendSkill = 6,
        ChangeSkill = 7,
        WeatherSkill = 8,
        PassiveSkillInBehaviorOnly = 9,
        ChangeAnyPosSkill = 10,
        DeathSkill = 11,
        generalEquipSkill = 12,
        sunEquipSkill = 13,
        rainEquipSkill = 14,
        snowEquipSkill = 15,
        triggerSunSkill = 16,
        triggerRainSkill = 17,
        triggerSnowSkill = 18,
        ChangePosSkill = 19,
        nTimesAttackTrigger = 20,
        nTimesPFTrigger = 21,
        nTimesDefenceTrigger = 22,
        nTimesChangeTrigger = 23,
        mainSceneAddBuff = 25,
        fightSceneAddBuff = 26,
        ActiveSkillInBehaviorOnly = 27,
    }

    /// <summary>What a skill mainly does.</summary>
    public enum SkillFlag
    {
        Hurt = 1,
        Heal = 2,
        AddBuffer = 3,
    }

    /// <summary>How a cast chooses its enemies.</summary>
    public enum TargetLockedMode
    {
        WithOut = -1,
        None = 0,
        FrontRow = 1,
        Middle = 2,
        BackRow = 3,
        SpecialIdentification = 4,
        FullScreen = 5,
        Random = 6,
        Nothing = 7,
    }

    /// <summary>Which enemy is singled out.</summary>
    public enum TargetFlag
    {
        DefenseLowest = 1,
        HpLowest = 2,
        DefenseHighest = 3,
        ATHighest = 4,
    }

    /// <summary>Whom the enemy buffs of a hit reach.</summary>
    public enum DamageAreaMode
    {
        Single = 1,
        TargetAround = 2,
        SelfAround = 3,
        AllEnemy = 4,
        PVETargetAround = 5,
        PVESelfAround = 6,
        Diffusion = 7,
        Summons = 8,
        ChildSkill = 9,
        OhterChildSkill = 10,
    }

    /// <summary>Who receives the friend buffs of a cast.</summary>
    public enum SkillToFriendType
    {
        None = 0,
        Multiple = 1,
        SpecialIdentification = 2,
        Own = 3,
        FullScreen = 4,
        player = 5,
        skill = 6,
        CD = 7,
        Summons = 8,
        BelongMonster = 9,
    }

    /// <summary>Which friend is singled out.</summary>
    public enum IdentificationToFriend
    {
        Closest = 1,
        Middle = 2,
        Farthest = 3,
        HpLowest = 4,
        DefenseLowest = 5,
        DefenseHighest = 6,
    }

    /// <summary>Whether a skill gives life back.</summary>
    public enum RestoreType
    {
        NoRestore = 0,
        CanRestore = 1,
    }
}
