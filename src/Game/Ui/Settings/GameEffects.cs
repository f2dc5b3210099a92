namespace Lantern.Game.Ui;

/// <summary>The effect templates that buffs and home actions ask for by name; callers copy what they get.</summary>
public class GameEffects : Component
{
    public const string ITEM_PATH = "GameEffects@01";

    private static GameEffects? _Instance;

    [Bound] public List<Node> list = [];

    public static GameEffects? Instance => _Instance ??= ResourcesManager.Load3(ITEM_PATH, false)?.Get<GameEffects>();

    public static Node? Static_GetEffect(string name) => _Instance?.GetEffect(name);

    public Node? GetEffect(string name) => list.FindLast(effect => effect.Name == name);
}
