/*
 * Shows a debug panel over a running battle. While it is open, OnFrame lets a press choose a unit
 * and rewrites the labels from that unit's live data. Some buttons act on the chosen unit; others
 * go through Order, which hangs a short-lived component below the panel to command the second team
 * or add energy. The shared state is currentRole, which may die at any time, so the buttons that
 * use it test Alive() first. The figures come from level data or from the unit's entity, and both
 * ways end in Show, which matches values to labels by position.
 */
namespace Lantern.Game.Debug;

/// <summary>Shows the live numbers of the unit that was touched last, over a battle of either kind.</summary>
public class TestFight : UIBaseView
{
    public const string Path = "TestFight@01";

    // A unit is touched by its body, which stands above its place.
    private const float Reach = 110, BodyHeight = 70;

    [Bound] public Node testFight = null!;
    [Bound] public Label id_val = null!, name_val = null!, hp_val = null!, maxHp_val = null!,
        at_val = null!, df_val = null!, defDec_val = null!;
    [Bound] public Label parry_val = null!, parryDef_val = null!, parryPower_val = null!,
        cri_val = null!, criDf_val = null!, criAdd_val = null!;
    [Bound] public Label damageAdd_val = null!, defAdd_val = null!, buffer_val = null!, guideId_val = null!, storyId_val = null!;

    /// <summary>
    /// Flipped only when a living unit with a default skill is at hand, so a press that finds
    /// neither leaves it as it was.
    /// </summary>
    private bool _showsRun;

    /// <summary>
    /// Null until a unit is first hit. A press that hits nobody keeps the last one, even a dead
    /// one.
    /// </summary>
    public Role? currentRole { get; private set; }

    /// <summary>The unit's control in a level; null in a relayed fight.</summary>
    public FoeControl? currentFoeContrl => currentRole?.foeControl;

    [Op] public void TurnOnOffTestPanel() => testFight.Shown = !testFight.Shown;
    [Op] public void OnEnergy() => Order<TeseAddPvpEnergy>();
    [Op] public void OnUltimate() => Order<TestRobotDazhao>();
    [Op] public void OnDodge() => Order<TestRobotDodge>();
    [Op] public void OnMarch() => Order<TestRobotMove>();

    /// <summary>Writes what the touched unit has done so far to the log, and from now on all that it does.</summary>
    [Op]
    public void OnHistory()
    {
        if (currentRole.Alive() && currentRole.mEntity is { m_unitID: var id }) currentRole.printEntityID = id;
    }

    /// <summary>The touched unit tries its first skill on its nearest opponent.</summary>
    [Op]
    public void OnSkill()
    {
        // Seconds until the trial's node is destroyed, whether or not the skill has ended;
        // TestSkill.OnGone then switches the test mode off.
        const float LongestSkill = 4;
        // TestSkill sets GameData.test on its first frame and clears it when it goes. The flag
        // therefore turns away a new trial while one runs, and also a press during TestLineUp,
        // whose own test mode the end of a trial would clear.
        if (!currentRole.Alive() || GameData.test) return;
        var (own, sides) = (currentRole, RoleProbe.Instance);
        // A unit of team 2 looks for foes in team 1; one of team 1 or team 3 looks in team 2.
        var foes = (sides.mTeam2.Contains(own) ? sides.mTeam1 : sides.mTeam2).Where(role => role.Alive());
        // Only X counts: from 200, a foe at 260 (60 away) is taken before one at 100 (100 away).
        // With no living foe MinBy gives null and nothing is made.
        if (foes.MinBy(role => Math.Abs(role.X - own.X)) is not { } foe) return;
        var trial = new Node(nameof(TestSkill), Node);
        // The fields can be set after Add because TestSkill reads them only in OnFirst. Its mSkill
        // stays null here, so it asks the role for one.
        var skill = trial.Add<TestSkill>();
        (skill.mRole, skill.mTarget) = (own, foe);
        skill.Later(() => trial.Destroy(), LongestSkill);
    }

    /// <summary>Shows the trail of the touched unit's run; a second press hides it.</summary>
    [Op]
    public void OnRun()
    {
        if (!currentRole.Alive() || currentRole.mGetDefaultSkill() is not { } skill) return;
        if (_showsRun) skill.testStopSkillRunEfeect();
        else skill.testSkillRunEfeect();
        _showsRun = !_showsRun;
    }

    /// <summary>Opens the films of the land that the touched foe comes from.</summary>
    [Op]
    public void OnFilm()
    {
        if (!currentRole.Alive()) return;
        // The component stays on the unit, so a later press reuses it instead of adding a second.
        var films = currentRole.Node.Get<PlayVideoButtonProperty>() ?? currentRole.Node.Add<PlayVideoButtonProperty>();
        films.foeId = $"{currentRole.Vo.dbId}";
        films.Open();
    }

    [Op] public override void OnClose() => CloseView();

    protected override void OnAwake() => (m_UIBaseType, m_UIOperateType) = (UIBaseType.MaxView, UIOperateType.NoBoxCollider);

    protected override void OnFrame()
    {
        if (Pointer.Down) currentRole = Touched() ?? currentRole;
        // Without a living unit the labels keep their last text.
        if (!currentRole.Alive()) return;
        // Level data comes first, but only with a foeAttribute row, which ShowLevelUnit reads
        // without a test of its own; otherwise the entity's getters serve.
        if (currentFoeContrl?.foeData is { attribute_FoeData.foeAttribute: not null } data) ShowLevelUnit(data, currentRole);
        else if (currentRole.mEntity is { } entity) ShowRelayedUnit(entity, currentRole);
        guideId_val.Text = $"guide {GuideVo.Instance(0).curGuideNode?.id}";
        storyId_val.Text = $"story {StoryVo.Instance.curStoryNode?.id}";
    }

    /// <summary>
    /// Each press makes a new node, because the orders are given in OnFirst, which needs a fresh
    /// component. The node is removed after one second.
    /// </summary>
    private void Order<T>() where T : Component, new()
    {
        var order = new Node(typeof(T).Name, Node);
        order.Add<T>().Later(() => order.Destroy(), 1);
    }

    /// <summary>
    /// Gives the living unit nearest to the pointer, or null without a camera or with nobody in
    /// reach. Distance is measured on the screen after BodyHeight is added: for a unit at (300,
    /// 200) the target is (300, 270), so a press at (300, 370) is 100 away and counts, while one at
    /// (300, 380) is exactly 110 away and does not.
    /// </summary>
    private static Role? Touched()
    {
        if (ScreenElements.getInstance?.mCameraMove is not { } camera) return null;
        var sides = RoleProbe.Instance;
        float Distance(Role role) =>
            Vector2.Distance(camera.ToScreen(role.Node.WorldPosition).AsVector2() + new Vector2(0, BodyHeight), Pointer.Position);
        return sides.mTeam1.Concat(sides.mTeam2).Concat(sides.mTeam3).Where(role => role.Alive() && Distance(role) < Reach).MinBy(Distance);
    }

    private void ShowLevelUnit(FoeData data, Role role)
    {
        var row = data.attribute_FoeData.foeAttribute;
        id_val.Text = $"{data.basic_FoeData?.Id ?? role.mEntity?.m_unitID}";
        name_val.Text = $"{role.mEntity?.getName()}   模型：{role.Node.Name}";
        maxHp_val.Text = $"MaxHp: {data.attribute_FoeData.maxLife:0}";
        defDec_val.Text = $"DefDec {row.DefDecrease:0.##}";
        buffer_val.Text = Buffs(data.bufferList.ConvertAll(buff => buff.bufferID));
        // The order must be that of the places in Show; two swapped values would still compile and
        // stand under the wrong names.
        Show(row.Hp, row.At, row.Df, row.Parry, row.ParryDef, row.ParryPower, row.Cri, row.CriDf, row.CriAdd, row.DamageAdd, row.DefAdd);
    }

    private void ShowRelayedUnit(Entity unit, Role role)
    {
        id_val.Text = $"{unit.m_unitID}";
        name_val.Text = $"{unit.getName()}   模型：{role.Node.Name}";
        // This way has no figure for DefDec, so that label is emptied, or it would keep the one of
        // a unit shown before.
        maxHp_val.Text = $"MaxHp: {unit.getClientMaxHP():0}";
        (defDec_val.Text, buffer_val.Text) = ("", Buffs(role.foeControl?.foeData?.bufferList.ConvertAll(buff => buff.bufferID) ?? []));
        Show(unit.getClientHP(), unit.GetAttrValue(PropIDType.ROLE_AT), unit.GetAttrValue(PropIDType.ROLE_DF),
            unit.getParry(), unit.getParryDef(), unit.getParryPower(),
            unit.getCri(), unit.getCriDf(), unit.getCriAdd(), unit.getDamageAdd(), unit.getDefAdd());
    }

    /// <summary>
    /// Pairs by index, so callers pass exactly eleven values; with fewer, the loop would read past
    /// the end and throw.
    /// </summary>
    private void Show(params ReadOnlySpan<float> values)
    {
        (Label Label, string Name)[] places =
        [
            (hp_val, "Hp"), (at_val, "At"), (df_val, "Df"),
            (parry_val, "Parry"), (parryDef_val, "ParryDef"), (parryPower_val, "ParryPower"),
            (cri_val, "Cri"), (criDf_val, "CriDf"), (criAdd_val, "CriAdd"), (damageAdd_val, "DamageAdd"), (defAdd_val, "DefAdd"),
        ];
        for (var i = 0; i < places.Length; i++) places[i].Label.Text = $"{places[i].Name} {values[i]:0.##}";
    }

    private static string Buffs(List<int> ids) => $"buffer 数量：{ids.Count}. {string.Join(" , ", ids)}";
}
