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
    /// <summary>The screen that is open now: a change of language makes it anew.</summary>
    public Node? viewGo => UIManager.Instance.GetPanel(UIConfig.levelSelectView)?.Node;

    public override void create() => UIManager.Instance.OpenPanel(UIConfig.levelSelectView);

    public void HideView() => viewGo?.Shown = false;

    public void ShowView() => viewGo?.Shown = true;

    public override void dispose() => CommonTool.Destroy(viewGo);
}
