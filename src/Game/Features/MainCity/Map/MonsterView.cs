namespace Lantern.Game.Features.MainCity;

/// <summary>Dresses a monster of the main map: the top over its head and, for a captain, the rings of its buffs.</summary>
public class MonsterView : Component
{
    private const int MapBuffSkill = (int)SkillEnum.SkillType.mainSceneAddBuff;
    private const int WayShutText = 170033;
    private const float Headroom = 34, EntranceSeconds = 0.45f, FadeSeconds = 0.3f;

    [Bound] public Node? topUI, buffRing;

    /// <summary>The pulsing ring around a monster that may be fought.</summary>
    [Bound] public Node? invitation;

    public MonsterUIItem? _uiItem;
    public MapCaptainBuffRings? _CaptainImage;

    private Role _role = null!;
    private int _count = -1;

    /// <summary>The buffs that the tables give this captain.</summary>
    private List<BuffDBNode>? _OrgBuffList;
    private bool _isDressed;

    /// <summary>The level that the monster stands for.</summary>
    public LevelDBNode? _levelDBNode { get; private set; }

    /// <summary>The monster stands where the buttons lie over the map, and fades until it stands clear of them.</summary>
    public bool IsCovered { get; set; }

    /// <summary>The monster's level is won, and it is fading out.</summary>
    public bool IsLeaving { get; private set; }

    public static MonsterView? Of(Role monster) => monster.Node.Find(nameof(MonsterView))?.Get<MonsterView>();

    public static MonsterView Attach(Role monster)
    {
        var node = Content.Make("MonsterView@01", monster.Node)!;
        node.Name = nameof(MonsterView);
        return node.Get<MonsterView>()!;
    }

    /// <summary>The elements of <paramref name="b"/> that <paramref name="a"/> lacks. Each element of a cancels one of b.</summary>
    public static List<T> FindMissingElements<T>(IEnumerable<T> a, IEnumerable<T> b, Func<T, T, bool> equals)
    {
        var missing = b.ToList();
        foreach (var present in a)
        {
            if (missing.FindIndex(element => equals(present, element)) is var at and >= 0) missing.RemoveAt(at);
        }
        return missing;
    }

    private bool IsOpen => LevelSelectModelVo.Instance.CheckLevelOpen(_role.mEntity!.LevelId);

    public int GetLv() => _levelDBNode?.QuestLevel ?? 0;

    public string GetName() => int.TryParse(_levelDBNode?.name, out var id) ? ExtensionManager.GetText(null, id) : _levelDBNode?.name ?? "";

    public void SetActiveMonsterUI(bool active)
    {
        topUI?.Shown = active;
        buffRing?.Shown = active;
        invitation?.Shown = IsOpen;
    }

    public void EnableMark(bool on) => _uiItem?.EnableMark(on);

    /// <summary>Plays the farewell of the beaten monster.</summary>
    public void TakeLeave()
    {
        IsLeaving = true;
        SetActiveMonsterUI(false);
        _role.animator?.Play("victory");
        _role.animator?.Node.Alpha = 1;
        Node.Find("Sparks")?.Shown = true;
    }

    [Op]
    public void OnClick()
    {
        if (IsLeaving) return;
        if (!IsOpen)
        {
            Tips.CreateTipsText(this.GetText(WayShutText));
            _role.OnClick();
            return;
        }
        MainSceneModel.Approach(_role.mEntity!);
        _role.OnClick();
    }

    /// <summary>Brings a captain's buffs up to date, and shows which it has lost since the last visit.</summary>
    public void Refresh(object? _ = null)
    {
        if (!GameData.mainScene || _levelDBNode is not { levelType: (int)LevelDBNode.LevelType.caption } level) return;
        if (_role.foeControl is not { foeData: { } data } controller) return;
        data.preHandleBuffs(MapBuffSkill, controller);
        if (data.bufferList.Count == _count) return;
        _count = data.bufferList.Count;

        var before = SceneMonstersUIVo.Instance.GetBeforeBufferData(level.id) ?? [];
        var missing = before.Count > _count ? FindMissingElements(data.bufferList, before, (a, b) => a.bufferID == b.bufferID) : [];
        var shown = missing.Count > 0 ? before : data.bufferList;
        var configured = _OrgBuffList ??= ConfiguredBuffs(level);
        _uiItem?.SetBuffIcons(Rows(shown), configured, Rows(missing));
        _CaptainImage?.OnRefresh(Rows(shown), configured, Rows(missing));
        SceneMonstersUIVo.Instance.AddBuffs(level.id, data.bufferList);

        static List<BuffDBNode> Rows(List<BufferData> buffs) => [.. buffs.Select(buff => buff.bufferData).OfType<BuffDBNode>()];
    }

    protected override void OnMade()
    {
        _role = Node.Above<Role>()!;
        _levelDBNode = ConfigManager.Instance.getLevelByDBNode(_role.mEntity!.LevelId);
        if (_levelDBNode == null) MyDebug.LogError($"获取的关卡表为空,错误的关卡id为{_role.mEntity.LevelId}");
        else InitDisplay(_levelDBNode);
        DispatchMethod.registerEvent(WorldEvents.CC_LOADSCENEFINISH, Refresh);
        DispatchMethod.registerEvent(WorldEvents.CC_BattleTriggerUI, SetMark);
    }

    protected override void OnFrame()
    {
        // A monster that comes after the map has loaded has missed its end, and its buffs need skills that load a little later.
        if (!_isDressed && _role.isLoadSkillFinish)
        {
            _isDressed = true;
            Refresh();
        }
        if (!IsLeaving && RoleManager.Instance.GetRole() is { } player && _role.animator?.Node is { } figure)
        {
            var side = player.Node.Position.X < _role.Node.Position.X ? -1 : 1;
            figure.Scale = figure.Scale with { X = side * MathF.Abs(figure.Scale.X) };
            var width = 2 * _role.Node.Scale.X * (_role.mCharacterController?.Radius ?? 0);
            Node.Alpha = Math.Clamp(Node.Alpha + (IsCovered ? -1 : 1) * Now.RealStep / FadeSeconds, 0, 1);
            figure.Alpha = MathF.Min(Node.Alpha,
                MapView.SeeThrough(figure.Alpha, _role.Node.WorldPosition - Vector3.UnitX * width / 2, width, _role.Height));
        }
    }

    private void InitDisplay(LevelDBNode level)
    {
        var size = CityFigures.FigureScale * (level.triggerMonsterModelSize > 0 ? level.triggerMonsterModelSize : 1);
        _role.Node.Scale = new Vector3(size);
        topUI?.Position = topUI.Position with { Y = _role.Height + Headroom };
        _role.Node.Scale /= 2;
        _role.Node.ScaleTo(new Vector3(size), EntranceSeconds, Ease.OutBack);

        // The top over the head has the same size for all figures.
        Node.Scale = new Vector3(1 / size);
        if (level.levelType is < (int)LevelDBNode.LevelType.normal or > (int)LevelDBNode.LevelType.boss) return;

        CreatUIItem(level.levelType);
        if (level.levelType == (int)LevelDBNode.LevelType.caption && buffRing != null)
        {
            _CaptainImage = Content.Make(UIConfig.MapCaptainBuffRings, buffRing)?.Get<MapCaptainBuffRings>();
        }
    }

    private void CreatUIItem(int levelType)
    {
        _uiItem = Content.Make($"MapEnemyTopUI@{levelType:00}", topUI ?? Node)?.Get<MonsterUIItem>();
        _uiItem?.Describe(this);
    }

    private void SetMark(object? payload)
    {
        if (payload is not Entity near) EnableMark(false);
        else if (near == _role.mEntity) EnableMark(true);
    }

    // The buffs of the captain's map skills, in the order of the tables.
    private static List<BuffDBNode> ConfiguredBuffs(LevelDBNode level)
    {
        var skills = SkillSystem.getInstance;
        var row = ConfigManager.Instance.GetFoeLevelupDBNode(level.triggerMonsterId * 1000 + level.level);
        return
        [
            .. ColumnText.Groups(row?.skillIds ?? "", ",", "|").Select(entry => skills.getSkillDBNodeBySkillId(entry[0]))
                .Where(skill => skill?.SkillType == MapBuffSkill)
                .SelectMany(skill => skill!.ourBuffList.Split(',')).Select(entry => entry.Split('|')).Where(parts => parts.Length >= 2)
                .Select(parts => skills.getBuffDBNodeByID(CommonTool.ToInt32(parts[0]))).OfType<BuffDBNode>(),
        ];
    }
}
