namespace Lantern.Game.Ui;

/// <summary>A badge: shows the children of its node while the check of its kind answers anything but 0.</summary>
public class RedPointItem : Component
{
    public RedPointType id;
    public object? data;                            // the one thing this badge stands for, such as a mail

    private bool _autoUpdate = true;

    /// <summary>The answer that is shown.</summary>
    public int redPoint { get; set; }

    public void InitId(RedPointType id)
    {
        this.id = id;
        if (id == RedPointType.None && redPoint != 0) Show(0);
    }

    public void InitData(object? data, bool autoUpdate = true)
    {
        (this.data, _autoUpdate) = (data, autoUpdate);
        UpdateSelf();
    }

    public virtual void UpdateSelf()
    {
        if (id is RedPointType.AlwaysShow or RedPointType.None || !Node.Active || RedPointManager.Instance is not { } manager) return;
        var answer = Ask(manager);
        if (answer != redPoint) Show(answer);
    }

    [Op] public void Execute() => UpdateSelf();

    public void AutoUpdate()
    {
        if (_autoUpdate) UpdateSelf();
    }

    protected override void OnMade()
    {
        if (id == RedPointType.AlwaysShow) return;
        RedPointManager.Instance?.AddRedPointItem(this);
        Show(0);
    }

    protected override void OnShown() => UpdateSelf();

    protected virtual int Ask(RedPointManager manager) => manager.GetRedPoint(id, data);

    protected override void OnGone() => RedPointManager.Instance?.RemoveRedPointItem(this);

    private void Show(int answer)
    {
        redPoint = answer;
        foreach (var child in Node.Children) child.Shown = answer != 0;
    }
}
