namespace Lantern.Game.Login;

/// <summary>Puts the marquee on the screen; the strip takes itself away when its notice has passed.</summary>
public class BusinessAnnouncementView : ViewBase<BusinessVo>
{
    public override void create()
    {
        base.create();
        ResourcesManager.Load("BusinessAnnouncementView@01")?.Put(UIManager.Instance.UIRoot);
    }
}
