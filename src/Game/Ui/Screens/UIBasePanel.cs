namespace Lantern.Game.Ui;

/// <summary>The base of pages, rows and other pieces of a screen that have a life of their own.</summary>
public class UIBasePanel : Pool
{
    public virtual string getContext() => "";

    public void Parent(Node? go) => Node.Put(go);

    protected override void OnMade() => OnAwake();

    protected override void OnFirst()
    {
        RegistEvent();
        LoadResource();
        OnInit();
    }

    protected override void OnGone()
    {
        base.OnGone();
        RemoveEvent();
        RemoveResource();
    }
}
