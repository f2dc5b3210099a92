namespace Lantern.Game.Legacy.Drum;

/// <summary>Gives a unit the look and the strength of the level to which its class has been upgraded.</summary>
public class Equipment : Component
{
    [Bound] public PlayersProperty? playerProperty;

    /// <summary>What a soldier wears on his back at each level, from 1. The flag has flags of its own.</summary>
    private static readonly string[] showTextrue = ["", "pennon2", "pennon3", "pennon4"];

    /// <summary>The pictures that take the look of the level.</summary>
    public List<Picture> showMeshs = [];

    public PlayerType playerType;
    public int showCount;

    /// <summary>The class whose saved level counts: 0 the flag, 1 spears, 2 bows, 3 shields.</summary>
    public static int ClassOf(PlayerType type) =>
        type switch { PlayerType.Knife => 1, PlayerType.Arche => 2, PlayerType.Shield => 3, _ => 0 };

    public void SetShowCount(int level)
    {
        showCount = level;
        if (playerType == PlayerType.Flag) return;
        if (showMeshs.Count == 0)
        {
            var bodies = Node.Below<Part>(hidden: true).FindAll(part => part.Node.Name == "body");
            showMeshs = bodies.ConvertAll(body => Content.Make("DrumPennon@01", body.Node)!.Get<Picture>()!);
        }
        showMeshs.ForEach(picture => Dress(picture, level));
    }

    /// <summary>Gives a picture the look of a level. The first has none.</summary>
    public static void Dress(Picture picture, int level)
    {
        var look = showTextrue.ElementAtOrDefault(level - 1) ?? "";
        picture.Node.Shown = look != "";
        if (look != "") picture.Name = look;
    }

    protected override void OnMade()
    {
        playerProperty ??= Node.Get<PlayersProperty>();
        if (playerProperty != null) playerType = playerProperty.playerType;
        var level = ZGameClass.GetPlayerLevel(ClassOf(playerType));
        SetShowCount(level);
        if (playerProperty == null
            || ZGameClass.playerLevelOptation[ClassOf(playerType)].ElementAtOrDefault(level - 1) is not { } step) return;
        playerProperty.hp = playerProperty.maxHp += step.hp;
        playerProperty.power += step.force;
    }
}

/// <summary>Marks the equipment of a figure that is only looked at.</summary>
public class MyEquipment : Component
{
    [Bound] public Equipment equipment = null!;
}
