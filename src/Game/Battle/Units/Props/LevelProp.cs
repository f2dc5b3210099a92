namespace Lantern.Game.Battle.Units;

/// <summary>
/// Beside a level node: makes its weather object, stone or tower when the fight begins, whatever foes the level has.
/// The node's x counts from the middle of the screen.
/// </summary>
public class LevelProp : Component
{
    private const float FadeSeconds = 0.6f;

    /// <summary>It belongs to the level's chief, and leaves when he falls.</summary>
    public bool isTheChiefs;

    private FoeControl? _unit;
    private Role? _chief;

    /// <summary>Makes a node's unit on the present screen.</summary>
    public static FoeControl? Build(LevelNode node)
    {
        if (ScreenElements.getInstance is not { } stage || PVEManager.Instance.pveScreenModule is not { } builder) return null;
        if (node.UUID == "") node.UUID = $"{node.ID}-0";
        if (builder.createLevelMonster(node.Node, stage.mRoleSpace) is not { } unit) return null;
        var place = unit.Node.Position;
        unit.Node.Position = new Vector3(place.X * stage._scale + stage.MiddleInRoleSpace, place.Y * stage._scale, place.Z);
        unit.role?.updateBloodPos();
        return unit;
    }

    protected override void OnFrame()
    {
        if (FightManager.Current is not { isFighting: true } fight || Now.IsFrameFull) return;
        if (_unit == null)
        {
            if (Node.Get<LevelNode>() is { } node) _unit = Build(node);
            _chief = isTheChiefs ? fight.enemys.Find(foe => foe.Vo.dbId == fight.CurLevelDBNode?.triggerMonsterId) : null;
            Enabled = _chief != null && _unit != null;
        }
        else if (!_chief.Alive() || _chief.isDead())
        {
            Enabled = false;
            _unit.Node.Change(1, 0, FadeSeconds, alpha => _unit.Node.Alpha = alpha);
            _unit.EnemyDeathWeather(FadeSeconds, remove: true);
        }
    }
}
