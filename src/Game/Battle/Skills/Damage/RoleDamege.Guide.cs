namespace Lantern.Game.Battle.Skills;

// A hit between two units may start the tutorial step that the foe's level node names.
public partial class RoleDamege
{
    private const RoleState AnyState = (RoleState)(-1);

    /// <summary>Starts the foe's step, once, if all its conditions hold.</summary>
    public void triggerGuide(FoeControl enemy, FoeControl own)
    {
        if (enemy is not { pveRoleType: PVERoleType.Enemy, Foe_Data_LevelNode: { guideID: > 0 } node }) return;
        if (!IsIn(enemy, node.guideMyContion) || !IsIn(own, node.guideEnemyContion) || !HasSpentBuff(enemy, node.buffID)) return;
        if (node.guideEnemyHP >= 0 && enemy.Row()?.Hp > node.guideEnemyHP) return;
        if (node.wantFirstRoleID == 0 || (node.wantFirstRoleID > 0 && RoleProbe.Instance.FirstRowId == node.wantFirstRoleID)) return;
        if (!GuideObserveUtils.StartUnread(node.guideID)) return;
        RoleProbe.Instance.WantFirst(node.wantFirstRoleID);
        node.guideID = -1;
    }

    private static bool IsIn(FoeControl unit, RoleState state) => state == AnyState || unit.role?.getCmdState() == state;

    // The buffs made for the tutorial count the blows that their holder has dealt, or taken.
    private static bool HasSpentBuff(FoeControl unit, int buffId)
    {
        if (unit.foeData?.bufferList.Find(buff => buff.bufferID == buffId)?.bufferData is not { } row) return buffId < 0;
        var blows = (BufferEnum.BufferSubType)row.SubType switch
        {
            BufferEnum.BufferSubType.AttackCountTriggerGuide => unit.attackTimes,
            BufferEnum.BufferSubType.AttackedCountTriggerGuide => unit.attackedTimes,
            _ => 0,
        };
        return row.buffActionTimes != 0 && row.buffActionTimes < blows;
    }
}
