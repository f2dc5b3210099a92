namespace Lantern.Game.Legacy.Drum;

/// <summary>Opens the page with the present for a lesson.</summary>
public class FightModule : ModuleBase
{
    private Node? _result;

    public override void addEvents()
    {
        Listen(DrumEvents.FIGHT_RESULT_VIEW_ADD, _ => _result = DrumBox.Show("FightResultView@01"));
        Listen(DrumEvents.FIGHT_RESULT_VIEW_REMVOE, _ => GameData.dispose(_result));
    }
}

/// <summary>The present for a lesson. Its button puts it into the purse and leads to the plays.</summary>
public class FightResultView : Component
{
    private const int Gold = 5, Gems = 100;

    [Bound] public Label GoldLabel = null!, DiamondLabel = null!;

    private bool _taken;

    [Op]
    public void Button_Menu()
    {
        if (_taken) return;
        _taken = true;
        ZGameClass.AddGold(Gold);
        ZGameClass.SetMoney(ZGameClass.GetMoney() + Gems);
        ZGameClass.tap = 2;
        DrumBox.LoadMenu(DrumEvents.LEVEL_MODEL_ADD);
    }

    protected override void OnMade() => (GoldLabel.Text, DiamondLabel.Text) = ($"+{Gold}", $"+{Gems}");
}
