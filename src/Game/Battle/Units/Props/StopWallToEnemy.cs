namespace Lantern.Game.Battle.Units;

/// <summary>A wall that no boss retreats through.</summary>
public class StopWallToEnemy : Component
{
    /// <summary>How many of its own steps the boss is put back.</summary>
    private const float Steps = 5;

    protected override void OnMeet(Volume mine, Volume other)
    {
        if (other.Node.Tag != UnitTags.Foe) return;
        if (other.Node.Get<FoeControl>() is not { Foe_Data_LevelNode.monsterType: MonsterTypeEnum.Boss } boss) return;
        boss.Node.Position -= Vector3.UnitX * Steps * boss.MoveSpeed * Now.GameStep;
        boss.Idle(true);
        boss.role?.updateBloodPos();
    }
}
