namespace Lantern.Game.Battle.Units;

/// <summary>Asks the server for energy for the ultimate, or to take some away, when one of its switches is set.</summary>
public class AddEnergy : Component
{
    private const int Amount = 3;

    public bool Add, Remove;

    [Op] public void GiveEnergy() => Add = true;

    [Op] public void TakeEnergy() => Remove = true;

    protected override void OnFrame()
    {
        if (Add)
        {
            Ask(gain: true);
            VictoryModuleVo.Instance.Cheak041();
        }
        if (Remove) Ask(gain: false);
        Add = Remove = false;
    }

    private static void Ask(bool gain) => RoleChecks.SendMessage(BattleUiEvents.CS_CalcuEnergy, "增加大招能量",
        new List<object> { GameData.CurrentScene == FightType.PVE ? 0 : 1, gain ? 1 : 0, Amount });
}
