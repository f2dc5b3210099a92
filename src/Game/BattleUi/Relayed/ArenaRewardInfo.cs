namespace Lantern.Game.BattleUi;

/// <summary>The progress of one chest mission of the arena.</summary>
public record ArenaRewardInfo(int ConfigId, int fightCount, int canFetch)
{
    public const int Taken = 1, Ready = 3;

    public PvpMissionDBNode Mission => EntityManager.getInstance().getPvpMissionDBNodeById(ConfigId);
}
