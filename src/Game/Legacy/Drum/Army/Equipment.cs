namespace Lantern.Game.Legacy.Drum;

/// <summary>Gives a unit the look and the strength of the level to which its class has been upgraded.</summary>
public class Equipment : Component
{
    [Bound] public PlayersProperty? playerProperty;

    /// <summary>The look of each level, from 1.</summary>
    [Bound] public List<Node> showMeshs = [];

    public PlayerType playerType;
    public int showCount;

    /// <summary>The class whose saved level counts: 0 the flag, 1 spears, 2 bows, 3 shields.</summary>
    public static int ClassOf(PlayerType type) =>
        type switch { PlayerType.Knife => 1, PlayerType.Arche => 2, PlayerType.Shield => 3, _ => 0 };

    public void SetShowCount(int level)
    {
        showCount = level;
        for (var look = 0; look < showMeshs.Count; look++) showMeshs[look].Shown = look == level - 1;
    }

    protected override void OnMade()
    {
        playerProperty ??= Node.Get<PlayersProperty>();
        if (playerProperty != null) playerType = playerProperty.playerType;
        var level = ZGameClass.GetPlayerLevel(ClassOf(playerType));
        SetShowCount(level);
        if (playerProperty == null || ZGameClass.playerLevelOptation[ClassOf(playerType)].ElementAtOrDefault(level - 1) is not { } step) return;
        playerProperty.hp = playerProperty.maxHp += step.hp;
        playerProperty.power += step.force;
    }
}

/// <summary>Marks the equipment of a figure that is only looked at.</summary>
public class MyEquipment : Component
{
    [Bound] public Equipment equipment = null!;
}
