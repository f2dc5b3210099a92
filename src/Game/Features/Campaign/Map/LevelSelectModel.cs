namespace Lantern.Game.Features.Campaign;

/// <summary>Holds the chapter map while it is open.</summary>
public class LevelSelectModel : ModelBase<LevelSelectModelVo>
{
    public readonly LevelSelectView view = new();

    public void HideView() => view.HideView();

    public void ShowView() => view.ShowView();

    public override void dispose()
    {
        base.dispose();
        view.dispose();
    }
}

/// <summary>Makes and removes the chapter map's screen.</summary>
public class LevelSelectView : ViewBase<LevelSelectModelVo>
{
    /// <summary>Looked up each time, since a change of language makes the screen anew.</summary>
    public Node? viewGo => UIManager.Instance.GetPanel(UIConfig.levelSelectView)?.Node;

    public override void create() => UIManager.Instance.OpenPanel(UIConfig.levelSelectView);

    public void HideView() => viewGo?.Shown = false;

    public void ShowView() => viewGo?.Shown = true;

    public override void dispose() => CommonTool.Destroy(viewGo);
}
