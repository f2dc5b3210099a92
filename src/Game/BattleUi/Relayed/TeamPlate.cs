namespace Lantern.Game.BattleUi;

/// <summary>One side above the stage: its leader's name, and either its army's life and its lanterns, or its tower.</summary>
public class TeamPlate : Component
{
    private const float DarkAlpha = 0.45f;

    public bool isOwn;

    [Bound] public Label leaderName = null!;
    [Bound] public Slider life = null!;
    [Bound] public List<Picture> lanterns = [];
    [Bound] public Node lanternRow = null!, tower = null!;

    protected override void OnFrame()
    {
        var sides = RoleProbe.Instance;
        var code = isOwn ? sides.team1Code : sides.team2Code;
        tower.Shown |= (isOwn ? sides.myTower : sides.enemyTower) != null;
        life.Node.Shown = lanternRow.Shown = !tower.Shown;
        if (sides.mGetLeader(code) is not { mEntity: { } entity } leader || SceneManager.curScene is not { } map) return;
        if (leaderName.Text == "") leaderName.Text = BattleUIPVP.NameOf(entity);
        foreach (var (place, lantern) in lanterns.Index())
        {
            lantern.Gray = place >= leader.Vo.currentHp;
            lantern.Alpha = lantern.Gray ? DarkAlpha : 1;
        }

        var (left, full) = (0f, 0f);
        foreach (var unit in map.getScenesEntitys().Values.Where(unit => unit is not PlayerEntity && unit.getTowards() == code))
            (left, full) = (left + unit.GetFloat(PropIDType.ROLE_HP), full + unit.GetFloat(PropIDType.ROLE_MAX_HP));
        life.Value = left / Math.Max(full, 1);
    }
}
