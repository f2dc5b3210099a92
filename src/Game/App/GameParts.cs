namespace Lantern.Game.App;

/// <summary>The main script and the game system, as properties of <see cref="GameData"/>.</summary>
public static class GameParts
{
    private static MainScript? _mainScript;
    private static GameSystem? _gameSystem;

    extension(GameData)
    {
        public static MainScript? mainScript
        {
            get => _mainScript;
            set => _mainScript = value;
        }

        public static GameSystem? gameSystem
        {
            get => _gameSystem;
            set => _gameSystem = value;
        }
    }
}
