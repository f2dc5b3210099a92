namespace Lantern.Game.Modules;

/// <summary>How far the player has come in the campaign, which opens features.</summary>
public interface IProgress
{
    bool HasWon(LevelDBNode level);
    bool CheckLevelOpen(int levelId);
}
