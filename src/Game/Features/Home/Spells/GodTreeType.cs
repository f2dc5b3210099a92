namespace Lantern.Game.Features.Home;

/// <summary>The pages of the tree of spells.</summary>
public enum GodTreeType { Whole, Start, Good, Evil }

/// <summary>The ids of the nodes, each tree from its root to its top.</summary>
public enum GodTreeSkillType
{
    None,
    Start1 = 3007, Start2 = 3006, Start3 = 3004, Start4 = 3005, Start5 = 3002, Start6 = 3003, Start7 = 3001,
    Good1 = 1005, Good2 = 1007, Good3 = 1002, Good4 = 1004, Good5 = 1006, Good6 = 1001, Good7 = 1003,
    Evil1 = 2005, Evil2 = 2007, Evil3 = 2004, Evil4 = 2006, Evil5 = 2002, Evil6 = 2003, Evil7 = 2001,
}

/// <summary>What a spell may require besides goods.</summary>
public enum BuffPropType { good = 123456701, evil, comparison, sentence }
