namespace Lantern.Game.Legacy.Drum;

/// <summary>The panel of a class of soldiers: what they are good for, how many there are, and their price.</summary>
public class RoleSelectBuyView : Component
{
    [Bound] public Label Role_Name = null!, Role_Tec = null!, Label_Blood = null!, Label_Attack = null!,
        Gold_Num = null!, mBuyCountLabel = null!;
    [Bound] public LevelMarks Role_Level = null!;

    /// <summary>Faint when there is no more to learn.</summary>
    [Bound] public Node _upGradeBtn = null!;

    public RoleSelectBuyViewVo data = new();

    public void update(RoleSelectBuyViewVo data)
    {
        this.data = data;
        Role_Name.Text = DrumText.Part(DrumText.ClassesText, data.selectRoleOC);
        Role_Tec.Text = DrumText.Part(DrumText.UsesText, data.selectRoleOC);
        ShowLevel(data.selectRoleOC);
        Change(0);
    }

    public void ShowLevel(int oc)
    {
        var level = ReadEntity.getRoleEntity(oc)!.level;
        var step = ZGameClass.LevelOf(oc, level);
        Role_Level.Show(level);
        _upGradeBtn.Alpha = level < ZGameClass.TopUnitLevel ? 1 : 0.6f;
        (Label_Blood.Text, Label_Attack.Text) = ($"{step.hp}", $"{step.force}");
    }

    [Op] public void addBtnHandler() => Change(1);
    [Op] public void subBtnHandler() => Change(-1);

    [Op]
    public void upGradeHandler()
    {
        if (data.roleCount < 1)
        {
            DrumText.Tell("请先添加角色", "Hire one first.");
            return;
        }
        var (oc, level) = (data.selectRoleOC, ReadEntity.getRoleEntity(data.selectRoleOC)!.level);
        if (level < ZGameClass.TopUnitLevel)
        {
            var price = ZGameClass.LevelOf(oc, level).payDiamond;
            DispatchMethod.dispatchEvent(DrumEvents.ROLE_SELECT_UPGRADE_ADD, new RoleSelectUpgradeVo(oc, level, price));
            return;
        }
        RoleSelectUntilVo.getInstance().mAddTip("暂时不能进行加了!", "There's no more to learn for now!", GuideMood.Refused);
        DrumText.Tell("太棒了，角色达到最高等级了哦!", "Wonderful! They are as good as can be!");
    }

    private static void Change(int by) => DispatchMethod.dispatchEvent(DrumEvents.ROLE_SELECT_MODEL_BUY_CHILD_CHANGE_ROLE, by);
}

/// <summary>Asks whether a class shall be raised by a level.</summary>
public class RoleSelectUpgradeView : Component
{
    [Bound] public Label _upgradeLabel = null!, _upgradeLabel1 = null!;

    public RoleSelectUpgradeVo data = null!;

    public void update(RoleSelectUpgradeVo data)
    {
        this.data = data;
        var next = ZGameClass.LevelOf(data.selectOc, data.level + 1);
        _upgradeLabel.Text = DisplayLanguage.Pick(
            $"升级需消耗[11614F]{data.diamond}[-]钻石，是否升级？", $"A level costs [11614F]{data.diamond}[-] gems. Shall we?");
        _upgradeLabel1.Text = DisplayLanguage.Pick($"血量：[11614F]{next.hp}[-] 攻击力：[11614F]{next.force}[-]",
            $"Life [11614F]{next.hp}[-]   Attack [11614F]{next.force}[-]");
        RoleSelectUntilVo.getInstance().mUpgradeRoleView(data.selectOc, data.level);
    }

    [Op] public void closeHander() => DispatchMethod.dispatchEvent(DrumEvents.ROLE_SELECT_UPGRADE_REMOVE);

    [Op]
    public void quaryHander()
    {
        closeHander();
        DispatchMethod.dispatchEvent(DrumEvents.ROLE_SELECT_UPGRADE_QUERY, data);
    }
}
