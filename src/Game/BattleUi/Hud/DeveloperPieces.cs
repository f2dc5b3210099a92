namespace Lantern.Game.BattleUi;

// Developers' tools in a battle: whole commands by one press, buffs for either side, the actions of whatever stands on the stage,
// and the layers of the background.

/// <summary>Opens the tools, and hides them from players.</summary>
public class BattleTestUI : Component
{
    [Bound] public Node m_resultBtn = null!, m_buffTestPanel = null!;
    [Bound] public TextInput m_buff = null!;

    /// <summary>The template of a plain number.</summary>
    [Bound] public Node plainNumber = null!;

    private readonly List<UIBloodNumPlayNode> _numbers = [];
    private bool _propsAnswer;
    private MonsterTips? _degree;

    private static Fight? Running => FightManager.Current is { isFighting: true } fight ? fight : null;

    [Op] public void OnBench() => m_buffTestPanel.Shown = !m_buffTestPanel.Shown;

    /// <summary>Ends the fight: all foes fall.</summary>
    [Op]
    public void OnResult()
    {
        foreach (var foe in Running?.enemys.ToList() ?? [])
        {
            if (foe.foeControl is { foeData.attribute_FoeData.maxLife: var life } unit) RoleDamege.getInstance.changeHP(unit, life, null);
        }
    }

    [Op] public void OnBuffOwn() => Buff(Running?.mys);

    [Op] public void OnBuffFoes() => Buff(Running?.enemys);

    /// <summary>From now on, a tap on a thing on the stage plays its next action.</summary>
    [Op]
    public void OnProps()
    {
        if (_propsAnswer || ScreenElements.getInstance is not { } stage) return;
        _propsAnswer = true;
        foreach (var thing in stage.Node.Below<WeatherAniController>())
        {
            var (tool, area, next) = (thing.Node.Parent!.Add<WeatherAniControllerTool>(), WeatherOnClickUI.Create(), 0);
            tool.Button = [.. new bool[thing.ActionCount]];
            (area.AAA, area.DelegateOnClick) = (thing.Node, () => tool.Button[next++ % tool.Button.Count] = true);
        }
    }

    /// <summary>The foremost foe of a road changes to the player's side.</summary>
    [Op]
    public void OnJoin()
    {
        if (RoleProbe.Instance.mTeam2.Find(foe => foe.foeControl?.Foe_Data_LevelNode != null) is { } foe)
            foe.Node.Need<CallMonter>().callMonster = true;
    }

    /// <summary>Puts up a wall where the foremost foe stands.</summary>
    [Op]
    public void OnWall()
    {
        if (RoleProbe.Instance.mTeam2 is not [var foe, ..]) return;
        var wall = foe.Node.Need<AddCreateAirWall>();
        (wall.airWallType, wall.iscreate) = (AirWallType.FrontWall, true);
    }

    /// <summary>Texts of changed attributes: more attack for the first own unit, less defence for the first foe.</summary>
    [Op]
    public void OnChanges()
    {
        if (Running is not { mys: [var own, ..], enemys: [var foe, ..] }) return;
        PiaoZi.Create(25, 1, own.Node, PiaoZiType.GongJi);
        PiaoZi.Create(-25, 1, foe.Node, PiaoZiType.FangYu);
    }

    [Op]
    public void OnNumber()
    {
        if (Running is { enemys: [var foe, ..] }) UIBloodNumPlayControl.Instance?.playObject(_numbers, plainNumber, 25, foe);
    }

    /// <summary>The level of the foremost foe, beside it.</summary>
    [Op]
    public void OnDegree()
    {
        if (Running is not { enemys: [var foe, ..] } || UIBloodNumPlayControl.Instance is not { } layer) return;
        if (!_degree.Alive()) _degree = GoodsLook.Make<MonsterTips>(MonsterTips.ITEM_PATH, layer.Node);
        _degree.SetValue(new MonsterTipsInfo { monsterDegree = foe.Level() ?? 0, monsterHP = LifeOf(foe), targe = foe });
    }

    protected override void OnFirst()
    {
        if (AppConfig.Instance.isPublish) m_resultBtn.Shown = m_buffTestPanel.Shown = false;
    }

    protected override void OnFrame()
    {
        if (_degree is { monsterInfo: { targe: { } foe } shown } && foe.Alive()) shown.monsterHP = LifeOf(foe);
    }

    private static int LifeOf(Role foe) => (int)MathF.Ceiling(foe.Life().Left);

    private void Buff(List<Role>? side)
    {
        if (!int.TryParse(m_buff.Text, out var id) || SkillSystem.getInstance.getBuffDBNodeByID(id) == null) return;
        foreach (var unit in side ?? []) unit.foeControl?.AddBuffer(new BufferData(id, 1, 0), unit.foeControl, unit, null);
    }
}

/// <summary>Plays whole commands, from the tools' buttons and from the pads.</summary>
public class BattleUITest : HearingPart
{
    // The commands of the present layout: four taps, or one key.
    private static PianoInputVo Table => GameData.pianoController?.mVo ?? new PianoInputVo();

    protected override (string Name, MethodDelgate Handler)[] Handlers => field ??=
    [
        (BattleUiEvents.UIPressPressAttack, _ => OnAttack()),
        (BattleUiEvents.UIPressPressDefence, _ => OnDefense()),
        (BattleUiEvents.UIPressPfAttack, _ => OnBroken()),
        (BattleUiEvents.UIPressPressChange, _ => OnChange()),
    ];

    [Op] public void OnAttack() => Play(Table.mAttack);

    [Op] public void OnDefense() => Play(Table.mFanji);

    [Op] public void OnBroken() => Play(Table.mTouxi);

    [Op] public void OnRetreat() => Play(Table.mDodge);

    [Op] public void OnChange() => Play(Table.mJump);

    [Op] public void OnForward() => GameData.pianoController?.TestwatchFightPerfectEvent(TapsOf(Table.mMove));

    private static void Play(string[] sequences) => GameData.pianoController?.TestwatchFightEvent(TapsOf(sequences));

    private static List<string> TapsOf(string[] sequences) =>
        [.. sequences[0].Split('|', StringSplitOptions.RemoveEmptyEntries).Select(DrumKeys.Tap)];
}

/// <summary>Hides the tools that a relayed fight cannot use.</summary>
public class BattUIControl : Component
{
    [Bound] public Node? bagTool;

    protected override void OnFirst()
    {
        if (Combat.IsRelayed) bagTool?.Shown = false;
    }
}

/// <summary>Five inputs for the layers of the background; each raises an event with its text when that changes.</summary>
public class BackToolControl : Component
{
    [Bound] public TextInput backInput = null!, midInput = null!, forgroundInput = null!, roleInput = null!, groundInput = null!;

    protected override void OnMade()
    {
        Tell(backInput, StageEvents.BackToolControl_back);
        Tell(midInput, StageEvents.BackToolControl_mid);
        Tell(forgroundInput, StageEvents.BackToolControl_forground);
        Tell(roleInput, StageEvents.BackToolControl_roleinput);
        Tell(groundInput, StageEvents.BackToolControl_ground);
    }

    private static void Tell(TextInput input, string name) => input.Changed.Add(_ => DispatchMethod.dispatchEvent(name, input.Text));
}
