namespace Lantern.Game.Features.Economy;

/// <summary>Keeps the banner of achievements on the screen.</summary>
public class AchievementAnnouncementView : ViewBase<BusinessVo>
{
    private Node? _view;

    public override void create() => (_view = ResourcesManager.Load(UIConfig.AchievementAnnouncementView))?.Put(UIManager.Instance.UIRoot);

    public override void dispose() => GameData.dispose(_view);
}
