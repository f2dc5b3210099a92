namespace Lantern.Game.Ui;

/// <summary>A request for a short text somewhere on the screen.</summary>
public class ToolTipVo
{
    public string txt = "";
    public string parentName = UIManager.RootName;
    public Vector3 pos;
    public float time = 2;                          // seconds
    public Color color;                             // clear: the template's own
}

/// <summary>Shows the text of the newest request, for as long as the request says.</summary>
public class ToolTipModule : ModuleBase
{
    public readonly List<ToolTipModel> modes = [];

    public override void addEvents()
    {
        Listen(UiEvents.TOOLTIP_MODEL_ADD, addToolTipModel);
        Listen(UiEvents.TOOLTIP_MODEL_REMOVE, removeToolTipModel);
    }

    public void addToolTipModel(object? request)
    {
        removeToolTipModel(null);
        if (request is not ToolTipVo tip) return;
        var model = new ToolTipModel { data = tip };
        modes.Add(model);
        model.update();
    }

    public void removeToolTipModel(object? _)
    {
        foreach (var model in modes) model.dispose();
        modes.Clear();
    }
}
