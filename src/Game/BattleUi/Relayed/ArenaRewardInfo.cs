namespace Lantern.Game.BattleUi;

/// <summary>How far one chest mission of the arena has come.</summary>
public record ArenaRewardInfo(int ConfigId, int fightCount, int canFetch)
{
    public const int Taken = 1, Ready = 3;

    public PvpMissionDBNode Mission => EntityManager.getInstance().getPvpMissionDBNodeById(ConfigId);
}
