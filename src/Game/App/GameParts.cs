namespace Lantern.Game.App;

/// <summary>The two scripts that hold the game together.</summary>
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
