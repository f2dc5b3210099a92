namespace Lantern.Game.Legacy.Drum;

/// <summary>The soldiers of each class (entry 0 is the flag), and the purse.</summary>
public class RoleSelectVo
{
    public int[] roleCodes = new int[ZGameClass.UnitClasses];
    public int gold, diamond;
}

/// <summary>A class whose number of soldiers has changed.</summary>
public record RoleSelectRoleUpdateVo(int oc);

/// <summary>A class that is to be raised from a level, and the price in gems.</summary>
public record RoleSelectUpgradeVo(int selectOc, int level, int diamond);

/// <summary>The rules of the page on which the army is lined up: raising classes for gems, and the way into the play.</summary>
public class RoleSelectModel : Pool
{
    public const int LivesForAPlay = 2;

    // The play from which each class can be hired.
    private static readonly int[] OpensWith = [0, 1, 5, 15];

    public RoleSelectVo data = new();

    private RoleSelectView _view = null!;

    private Node? _upgradeView, _spaceView, _roleSelectBuyChildView;

    /// <summary>The play that opens a class, from 1; 0 when it is open.</summary>
    public static int OpeningPlay(int oc) => ZGameClass.HighestOpenLevel >= OpensWith[oc] ? 0 : OpensWith[oc] + 1;

    public void update()
    {
        EntityData.creat();     // plays and the shop have changed the army and the purse since
        for (var oc = 1; oc < ZGameClass.UnitClasses; oc++)
            if (OpeningPlay(oc) == 0) ReadEntity.setPlayerUnlock(oc, 1);
        data = new RoleSelectVo
        {
            roleCodes = [1, .. from oc in Enumerable.Range(1, 3) select Math.Max(0, ReadEntity.getRoleEntity(oc)!.count)]
        };
        _view.update(data);
        DispatchMethod.dispatchEvent(DrumEvents.GUI_ROLE_SELECT_ADD);
    }

    /// <summary>Starts the play, for two lives. Without soldiers, it offers to hire some.</summary>
    public void startFight(object? _)
    {
        var lives = ReadEntity.getLife();
        if (!ZGameClass.HasSoldiers)
        {
            DrumText.Tell("请选择上阵角色", "Hire somebody first.");
            _view.clickHandler(Math.Max(1, _view.selectRole));
            DispatchMethod.dispatchEvent(DrumEvents.ROLE_SELECT_BUY_MODEL_ADD, new RoleSelectBuyViewVo { selectRoleOC = _view.selectRole });
        }
        else if (lives.life < LivesForAPlay)
        {
            DrumText.Tell("体力不足,无法进入关卡", "Everybody is too tired. Give them a little while.", DrumText.Bad);
        }
        else
        {
            lives.life -= LivesForAPlay;
            ReadEntity.setLife(lives);
            DispatchMethod.dispatchEvent(DrumEvents.ROLE_SELECT_MODEL_REMOVE);
            ZGameClass.LoadScene(DrumBox.Fight);
        }
    }

    public void roleUpgradeQuary(RoleSelectUpgradeVo wish)
    {
        var (money, level, guide) = (ReadEntity.getMoney(), ZGameClass.GetPlayerLevel(wish.selectOc), RoleSelectUntilVo.getInstance());
        if (level >= ZGameClass.TopUnitLevel)
        {
            guide.mAddTip("暂时不能进行加了!", "There's no more to learn for now!", GuideMood.Refused);
            DrumText.Tell("角色已达到最高等级哦!", "They are as good as can be!");
            return;
        }
        if (money < wish.diamond)
        {
            guide.mAddTip("宝石不够啦！", "We're short of gems!", GuideMood.Refused);
            DrumText.Tell("宝石不够！", "Not enough gems!");
            return;
        }
        ReadEntity.setMoney(money - wish.diamond);
        ZGameClass.SetPlayerLevel(wish.selectOc, ReadEntity.getRoleEntity(wish.selectOc)!.level = level + 1);
        _view.updateRoleSkin(wish.selectOc);
        _view.updateMonery();
        guide.mUpgradeRoleSucess();
        ZSound.Effect("horn");
        DrumText.Tell("升级成功!", "Level up!");
        DispatchMethod.dispatchEvent(DrumEvents.ROLE_SELECT_UPDATE_ROLE_LEVEL);
    }

    protected override void OnMade()
    {
        _view = Node.Get<RoleSelectView>()!;
        Listen(DrumEvents.START_FIGHT, startFight);
        Listen(DrumEvents.ROLE_SELECT_MODEL_UPDATE, change => _view.updateRoleCount(((RoleSelectRoleUpdateVo)change!).oc));
        Listen(DrumEvents.ROLE_SELECT_UPDATE_MONERY, _ => _view.updateMonery());
        Listen(DrumEvents.ROLE_SELECT_UPGRADE_ADD, OnUpgrade);
        Listen(DrumEvents.ROLE_SELECT_UPGRADE_REMOVE, OnUpgrade);
        Listen(DrumEvents.ROLE_SELECT_UPGRADE_QUERY, wish => roleUpgradeQuary((RoleSelectUpgradeVo)wish!));
        Listen(DrumEvents.ROLE_SELECT_BUY_MODEL_ADD, OnHireNow);
        Listen(DrumEvents.ROLE_SELECT_BUY_MODEL_REMOVE, _ => GameData.dispose(_roleSelectBuyChildView));
        Listen(DrumEvents.ROLE_SPACE_VIEW_ADD,
            _ => _spaceView = _spaceView.Alive() ? _spaceView : RoleSelectView.AddPanel("RoleSpaceView@01"));
        Listen(DrumEvents.ROLE_SPACE_VIEW_REMOVE, _ => GameData.dispose(_spaceView));
    }

    // Opens the small panel that hires soldiers, when the flag would set out alone.
    private void OnHireNow(object? chosen)
    {
        if (!_roleSelectBuyChildView.Alive()) _roleSelectBuyChildView = DrumBox.Show("RoleSelectBuyChildView@01");
        _roleSelectBuyChildView.Get<RoleSelectBuyChildView>()!.update((RoleSelectBuyViewVo)chosen!);
    }

    // Opens the question, or closes it if it is open.
    private void OnUpgrade(object? wish)
    {
        if (_upgradeView.Alive()) _upgradeView.Destroy();
        else if (wish is RoleSelectUpgradeVo data)
            (_upgradeView = DrumBox.Show("RoleSelectUpgradeView@01")).Get<RoleSelectUpgradeView>()!.update(data);
    }
}
