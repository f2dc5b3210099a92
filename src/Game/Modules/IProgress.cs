namespace Lantern.Game.Modules;

/// <summary>How far the player has come on the campaign's roads, which opens features.</summary>
public interface IProgress
{
    bool HasWon(LevelDBNode level);
    bool CheckLevelOpen(int levelId);
}
