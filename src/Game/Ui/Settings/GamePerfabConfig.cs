namespace Lantern.Game.Ui;

/// <summary>Loads the game's configuration objects and gathers them under one node that outlives scenes.</summary>
public class GamePerfabConfig : Component
{
    public const string HolderName = "DontDestroyOnLoad";

    protected override void OnMade()
    {
        var holder = new Node(HolderName, UIManager.Instance.UIRoot) { Survives = true };
        Component?[] settings =
            [GameConfigSpace.Instance, GameColor.Instance, GameEffects.Instance, GameTextrueSpace.Instance, GameMusicSpace._Instance];
        foreach (var setting in settings) setting?.Node.Put(holder);
    }
}
