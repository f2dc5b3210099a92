namespace Lantern.Game.Login;

/// <summary>Puts the marquee on the screen; the strip takes itself away when its notice has passed.</summary>
public class BusinessAnnouncementView : ViewBase<BusinessVo>
{
    private Node? _view;

    public override void create() => (_view = ResourcesManager.Load("BusinessAnnouncementView@01"))?.Put(UIManager.Instance.UIRoot);

    public override void dispose() => GameData.dispose(_view);
}
