namespace Lantern.Game.Legacy.Drum;

/// <summary>The page on which the army for a play is lined up: the classes, the chosen one on stage, and its panel beside it.</summary>
public class RoleSelectView : Pool
{
    private const int FirstPick = 1;
    private const float Faint = 0.6f;

    [Bound] public Label _goldLabel = null!, _diamondLabel = null!, _lifeLabel = null!, _lifeTimeLabel = null!, guideLabel = null!;

    /// <summary>The lives that a play takes.</summary>
    [Bound] public Label _useLifeLabel = null!;

    [Bound] public Picture guideSprite = null!;
    [Bound] public Node PlayerBox = null!, _roleSelect = null!;
    [Bound] public RoleSelectArrowMove _arrowSprite = null!;

    /// <summary>The button into the play; faint while the army cannot go.</summary>
    [Bound] public Node _enterBtn = null!;

    /// <summary>Says what the button of the smart drum does.</summary>
    [Bound] public Label Role_Collect = null!;

    /// <summary>The light behind that button, on while a smart drum is connected.</summary>
    [Bound] public Node Role_Collect_BntBg = null!;

    /// <summary>By class: its card, what covers it while it is closed, and how many are in the army.</summary>
    [Bound] public List<Node> _posBtn = [], closed = [];
    [Bound] public List<Label> playernum = [];

    public RoleSelectVo data = new();
    public int selectRole;

    private Node? selectPlayer;

    /// <summary>A panel beside the figure.</summary>
    public static Node AddPanel(string template) => Content.Make(template, DrumBox.Find<RoleSelectView>()!._roleSelect)!;

    public void update(RoleSelectVo data)
    {
        this.data = data;
        updateMonery();
        for (var oc = 1; oc < ZGameClass.UnitClasses; oc++)
        {
            updateRoleCount(oc);
            closed[oc - 1].Shown = RoleSelectModel.OpeningPlay(oc) != 0;
        }
        clickHandler(FirstPick);
        RoleSelectUntilVo.getInstance().mSelectGo();
    }

    public void updateMonery()
    {
        (data.gold, data.diamond) = (ZGameClass.GetGold(), ZGameClass.GetMoney());
        (_goldLabel.Text, _diamondLabel.Text) = ($"{data.gold}", $"{data.diamond}");
    }

    // The shop may have hired more soldiers than this page allows, and then its number is shown as the limit.
    public void updateRoleCount(int oc) =>
        playernum[oc - 1].Text =
            $"{ZGameClass.GetHavePlayerCount(oc)}/{Math.Max(RoleSelectBuyViewVo.maxCount, ZGameClass.GetHavePlayerCount(oc))}";

    public void updateRoleSkin(int oc) => selectPlayer?.Get<MyEquipment>()?.equipment.SetShowCount(ReadEntity.getRoleEntity(oc)!.level);

    [Op]
    public void clickHandler(int oc)
    {
        selectRole = oc;
        _arrowSprite.mEndPos = _posBtn[oc].Position;
        loadPlayer(oc);
        updateRoleSkin(oc);
        ClosePanels();
        if (oc == 0)
        {
            DispatchMethod.dispatchEvent(DrumEvents.ROLE_SPACE_VIEW_ADD);
            return;
        }
        var count = Math.Max(0, ReadEntity.getRoleEntity(oc)!.count);
        DispatchMethod.dispatchEvent(DrumEvents.ROLE_SELECT_MODEL_BUY_CHILD_ADD,
            new RoleSelectBuyViewVo { selectRoleOC = oc, roleCount = count });
    }

    [Op]
    public void closeHandler()
    {
        ClosePanels();
        DispatchMethod.dispatchEvent(DrumEvents.ROLE_SELECT_MODEL_REMOVE);
        DispatchMethod.dispatchEvent(CoreEvents.CHAPTER_MODEL_ADD);
    }

    /// <summary>The figure tells about its class.</summary>
    [Op] public void AskFigure() => RoleSelectUntilVo.getInstance().mSelectoc(selectRole);

    [Op] public void enterHander() => DispatchMethod.dispatchEvent(DrumEvents.START_FIGHT);

    [Op]
    public void connectHandler()
    {
        if (GameData.inputType != InputType.piano) DispatchMethod.dispatchEvent(RhythmEvents.DEVICECONNECT_MODEL_ADD);
        else GameData.piano?.disConnectToSdk();
    }

    protected override void OnMade()
    {
        (RoleSelectUntilVo.getInstance().mLabel, RoleSelectUntilVo.getInstance().mSprite) = (guideLabel, guideSprite);
        _useLifeLabel.Text = $"−{RoleSelectModel.LivesForAPlay}";
    }

    protected override void OnFirst() => Later(loop, 0, every: 1);

    private static void ClosePanels()
    {
        DispatchMethod.dispatchEvent(DrumEvents.ROLE_SELECT_MODEL_BUY_CHILD_REMOVE);
        DispatchMethod.dispatchEvent(DrumEvents.ROLE_SPACE_VIEW_REMOVE);
    }

    private void loop()
    {
        var lives = ReadEntity.getLife();
        _enterBtn.Alpha = ZGameClass.HasSoldiers && lives.life >= RoleSelectModel.LivesForAPlay ? 1 : Faint;
        Role_Collect_BntBg.Shown = GameData.inputType == InputType.piano;
        Role_Collect.Text = Role_Collect_BntBg.Shown
            ? DisplayLanguage.Pick("断开智能鼓", "Unplug Drum") : DisplayLanguage.Pick("连接智能鼓", "Smart Drum");
        _lifeLabel.Text = $"{lives.life}";
        _lifeTimeLabel.Text = lives.life < GameData.maxLife ? $"{lives.minute:00}:{lives.second:00}+1" : "";
    }

    private void loadPlayer(int oc)
    {
        GameData.dispose(selectPlayer);
        selectPlayer = Content.Make($"Player_{oc}", PlayerBox)!;
        selectPlayer.Add<RoleSelectRoleUpdateShow>().show(true);
        var figure = selectPlayer.Below<Puppet>()[0];
        ZGameClass.Play(figure, true, "JumpMove");
        RoleSelectUntilVo.getInstance().mFigure = figure;
    }
}

/// <summary>Lets a figure grow, starting halfway, or shrink again.</summary>
public class RoleSelectRoleUpdateShow : Component
{
    /// <summary>The seconds that it takes.</summary>
    public float live = 0.5f;

    /// <summary>The size of a hidden figure.</summary>
    public Vector3 mCurrentScale;

    private Vector3 mEndScale, _currentScale, _endScale;
    private float _time;

    public void show(bool on) => (_time, _currentScale, _endScale) = (Now.Real, Node.Scale, on ? mEndScale : mCurrentScale);

    protected override void OnMade() => (mEndScale, Node.Scale) = (Node.Scale, mCurrentScale);

    protected override void OnFrame()
    {
        if (Now.Real <= _time + 2 * live) Node.Scale = Vector3.Lerp(_currentScale, _endScale, Math.Clamp(Now.Real - _time + live, 0, 1));
    }
}

/// <summary>A marker that slides to where it is wanted.</summary>
public class RoleSelectArrowMove : Component
{
    private const float Pace = 5;

    private Vector3 _endPos;

    public Vector3 mEndPos { set => _endPos = value; }

    protected override void OnMade() => _endPos = Node.Position;
    protected override void OnFrame() => Node.Position = Vector3.Lerp(Node.Position, _endPos, Math.Clamp(Now.RealStep * Pace, 0, 1));
}
