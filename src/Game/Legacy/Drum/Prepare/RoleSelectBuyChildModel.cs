namespace Lantern.Game.Legacy.Drum;

/// <summary>The chosen class, and how many of it the player has.</summary>
public class RoleSelectBuyViewVo
{
    public const int maxCount = GameData.sampleOcMaxCount;

    public int selectRoleOC, roleCount;
}

/// <summary>Hires soldiers of the chosen class for gold, and sends them home for the same price.</summary>
public class RoleSelectBuyChildModel : Pool
{
    private static readonly int[] Prices = [0, 30, 50, 80];

    public RoleSelectBuyViewVo data = new();

    private RoleSelectBuyView _roleSelectBuyView = null!;

    private static RoleSelectUntilVo Guide => RoleSelectUntilVo.getInstance();

    public static int getPrice(int oc) => Prices.ElementAtOrDefault(oc);

    public void update() => _roleSelectBuyView.update(data);

    /// <summary>Hires a soldier (1), sends one home (-1), or only refreshes the panel (0).</summary>
    public void changeRoleCount(int change)
    {
        var (oc, price) = (data.selectRoleOC, getPrice(data.selectRoleOC));
        var count = ReadEntity.getRoleEntity(oc)!.count;
        _roleSelectBuyView.Gold_Num.Text = $"{price}";
        if (change > 0 && !buy(oc, count, price)) return;
        if (change < 0)
        {
            if (count <= 0) return;
            ReadEntity.setGold(ReadEntity.getGold() + price);
            Guide.mAddTip("真可惜呢!回到神的怀抱吧!", "What a pity! Off home with you, then!", GuideMood.Glad);
            DrumText.Tell($"获得{price}金币", $"{price} coins back");
        }
        data.roleCount += change;
        _roleSelectBuyView.mBuyCountLabel.Text = $"{data.roleCount}";
        ReadEntity.setHavePlayerCount(oc, data.roleCount);
        if (change == 0) Guide.mAddTip($"补充一次消耗{price}金币", $"One more costs {price} coins.", GuideMood.Ready);
        else DispatchMethod.dispatchEvent(DrumEvents.ROLE_SELECT_MODEL_UPDATE, new RoleSelectRoleUpdateVo(oc));
        DispatchMethod.dispatchEvent(DrumEvents.ROLE_SELECT_UPDATE_MONERY);
    }

    public void changeRoleLevel() => _roleSelectBuyView.ShowLevel(data.selectRoleOC);

    protected override void OnMade()
    {
        _roleSelectBuyView = Node.Get<RoleSelectBuyView>()!;
        Listen(DrumEvents.ROLE_SELECT_MODEL_BUY_CHILD_CHANGE_ROLE, change => changeRoleCount((int)change!));
        Listen(DrumEvents.ROLE_SELECT_UPDATE_ROLE_LEVEL, _ => changeRoleLevel());
    }

    private static bool buy(int oc, int count, int price)
    {
        if (RoleSelectModel.OpeningPlay(oc) is > 0 and var play)
        {
            DrumText.Tell($"第 {play} 出开演时他们才来。", $"They join at play {play}.");
            return false;
        }
        if (count >= RoleSelectBuyViewVo.maxCount)
        {
            Guide.mAddTip("最多只能拥有三名相同的士兵哦!", "Three of a kind, and no more!", GuideMood.Refused);
            DrumText.Tell("同一角色最多能上阵三名!", "Three of a kind at most!");
            return false;
        }
        if (ReadEntity.getGold() < price)
        {
            Guide.mAddTip("神明大人我们的金币不足!", "Kind spirit, our purse is too light!", GuideMood.Refused);
            return false;
        }
        ReadEntity.setGold(ReadEntity.getGold() - price);
        Guide.mAddRoleSucess();
        return true;
    }
}
