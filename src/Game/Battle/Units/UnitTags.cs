namespace Lantern.Game.Battle.Units;

/// <summary>The tags of the stage's units: those that the server has sent, and those made from level nodes.</summary>
public static class UnitTags
{
    public const string Player = "Player", Foe = "Foe";
}
