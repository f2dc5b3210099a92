namespace Lantern.Rules;

/// <summary>The values of a buff row's columns.</summary>
public static class BufferEnum
{
    /// <summary>The kind of a buff; within a kind a lower level cannot join a higher one.</summary>
    public enum BufferType
    {
        None = -1,
        Normal = 0,
        Buff = 1,
        Debuff = 2,
        HOT = 3,
        Control = 4,
        DOT = 5,
        LightAttribute = 9,
        DarkAttribute = 10,
        fireAttribute = 11,
        IceAttribute = 12,
        ThunderAttribute = 13,
        SunEquipBuffType = 17,
        RainEquipBuffType = 18,
        SnowEquipBuffType = 19,
        Property = 20,
        Family = 21,
        Faction = 22,
        Force = 23,
        Area = 24,
        Campaign = 25,
        Event = 26,
        Time = 27,
        Vampire = 28,
        Def_Up = 29,
        Def_Down = 30,
        Att_Up = 31,
        Att_Down = 32,
        Parry_Up = 33,
        Parry_Down = 34,
        Resilience = 35,
        Repel = 36,
        Silence = 37,
        RemoveDebuff = 38,
        SkillDistance = 39,
        AddCaptionBuff = 40,
        Invincibility = 41,
        ReLive = 42,
        Shield = 43,
        BuffType_MAX = 44,
    }

    /// <summary>What makes a buff act.</summary>
    public enum BufferSubType
    {
        Attack = 1,
        Defence = 2,
        Life = 3,
        Special = 6,
        AttackedCountTrigger = 7,
        AttackCountTrigger = 8,
        CritTrigger = 14,
        AttackedCountTriggerGuide = 15,
        AttackCountTriggerGuide = 16,
    }

    /// <summary>What ends a buff.</summary>
    public enum BuffEndType
    {
        BuffTimeEnd = 1,
        DeathEnd = 2,
        Attacked = 3,
        Attack = 4,
        ChangePosition = 5,
        Dodge = 6,
        ActiveEnd = 7,
        TheAttacked = 8,
    }

    /// <summary>How a buff's picture plays.</summary>
    public enum PlayMode
    {
        PlayOnce = 1,
        PlayLoop = 2,
    }
}
