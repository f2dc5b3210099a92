namespace Lantern.Game.Legacy.Drum;

/// <summary>Opens the page on which the army for a play is lined up, and on it the panel of a class of soldiers.</summary>
public class RoleSelectModule : ModuleBase
{
    private RoleSelectModel? _roleSelectModel;
    private RoleSelectBuyChildModel? _roleSelectBuyChildModel;

    public override void addEvents()
    {
        Listen(DrumEvents.ROLE_SELECT_MODEL_ADD, _ =>
        {
            if (!_roleSelectModel.Alive()) _roleSelectModel = DrumBox.Show("RoleSelectView@01").Get<RoleSelectModel>()!;
            _roleSelectModel.update();
        });
        Listen(DrumEvents.ROLE_SELECT_MODEL_REMOVE, _ => GameData.dispose(_roleSelectModel?.Node));
        ListenFor<RoleSelectBuyViewVo>(DrumEvents.ROLE_SELECT_MODEL_BUY_CHILD_ADD, chosen =>
        {
            if (!_roleSelectBuyChildModel.Alive())
                _roleSelectBuyChildModel = RoleSelectView.AddPanel("RoleSelectBuyView@01").Get<RoleSelectBuyChildModel>()!;
            _roleSelectBuyChildModel.data = chosen;
            _roleSelectBuyChildModel.update();
        });
        Listen(DrumEvents.ROLE_SELECT_MODEL_BUY_CHILD_REMOVE, _ => GameData.dispose(_roleSelectBuyChildModel?.Node));
    }
}
