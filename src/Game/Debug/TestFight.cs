namespace Lantern.Game.Debug;

/// <summary>Shows the live numbers of the unit that was touched last, over a battle of either kind.</summary>
public class TestFight : UIBaseView
{
    public const string Path = "TestFight@01";

    // A unit is touched by its body, which stands above its place.
    private const float Reach = 110, BodyHeight = 70;

    [Bound] public Node testFight = null!;
    [Bound] public Label values = null!;

    public Role? currentRole { get; private set; }

    [Op] public void TurnOnOffTestPanel() => testFight.Shown = !testFight.Shown;
    [Op] public override void OnClose() => CloseView();

    protected override void OnAwake() => (m_UIBaseType, m_UIOperateType) = (UIBaseType.MaxView, UIOperateType.NoBoxCollider);

    protected override void OnFrame()
    {
        if (Pointer.Down) currentRole = Touched() ?? currentRole;
        if (currentRole.Alive()) values.Text = Describe(currentRole);
    }

    private static Role? Touched()
    {
        if (ScreenElements.getInstance?.mCameraMove is not { } camera) return null;
        var sides = RoleProbe.Instance;
        float Distance(Role role) =>
            Vector2.Distance(camera.ToScreen(role.Node.WorldPosition).AsVector2() + new Vector2(0, BodyHeight), Pointer.Position);
        return sides.mTeam1.Concat(sides.mTeam2).Concat(sides.mTeam3).Where(role => role.Alive() && Distance(role) < Reach).MinBy(Distance);
    }

    private static string Describe(Role role)
    {
        var (unit, data) = (role.mEntity, role.foeControl?.foeData);
        var lines = new List<string>
        {
            $"{data?.basic_FoeData?.Id ?? (int)(unit?.m_unitID ?? 0)}  {unit?.getName()}   模型：{role.Node.Name}",
        };
        if (data?.attribute_FoeData is { foeAttribute: { } row } life)
        {
            lines.Add($"Hp {row.Hp:0} / MaxHp: {life.maxLife:0}   At {row.At:0}   Df {row.Df:0}   DefDecrease {row.DefDecrease:0.##}");
            lines.Add($"Parry {row.Parry:0.##}  {row.ParryDef:0.##}  {row.ParryPower:0.##}   Cri {row.Cri:0.##}  {row.CriDf:0.##}  {row.CriAdd:0.##}");
            lines.Add($"DamageAdd {row.DamageAdd:0.##}   DefAdd {row.DefAdd:0.##}");
        }
        else if (unit != null) lines.Add($"Hp {unit.getClientHP():0}");
        var buffs = data?.bufferList.ConvertAll(buff => buff.bufferID) ?? [];
        lines.Add($"buffer 数量：{buffs.Count}. {string.Join(" , ", buffs)}");
        lines.Add($"guide {GuideVo.Instance(0).curGuideNode?.id}   story {StoryVo.Instance.curStoryNode?.id}");
        return string.Join('\n', lines);
    }
}
