namespace Lantern.Game.Ui;

/// <summary>A component with a pool of spare copies of its own; the common base of screens and panels.</summary>
public class Pool : Component
{
    public string mPoolName = "";
    public bool isAutoClearPool = true;
    public bool isPlayTweenEnd;

    public virtual void CreatePool(string poolName, string templateName, bool isBundle)
    {
        mPoolName = poolName;
        CreatePool(templateName, isBundle);
    }

    public virtual void CreatePool(string templateName, bool isBundle = true)
    {
        if (mPoolName == "" || Reserve.Has(mPoolName) || ResourcesManager.Load(templateName) is not { } template) return;
        template.Name = templateName;
        template.Scale = Vector3.Zero;
        InitPool(template);
    }

    public void InitPool(Node template) => Reserve.Make(mPoolName, template);

    public virtual void RemovePool()
    {
        if (Reserve.Has(mPoolName)) Reserve.Drop(mPoolName);
    }

    public virtual Node? Spawn(string templateName) => Reserve.Has(mPoolName) ? Reserve.Take(mPoolName, templateName) : null;

    public virtual void Despawn(Node instance)
    {
        if (Reserve.Has(mPoolName)) Reserve.Return(instance);
    }

    public virtual void DespawnAll()
    {
        if (Reserve.Has(mPoolName)) Reserve.ReturnAll(mPoolName);
    }

    /// <summary>Called once, when the whole screen or panel has been made.</summary>
    protected virtual void OnAwake() { }

    // Called in the first frame, in this order.
    protected virtual void RegistEvent() { }
    protected virtual void LoadResource() { }
    protected virtual void OnInit() { }

    // Called when it is destroyed. Handlers of Listen end by themselves. RemoveResource is called for panels only, not for screens.
    protected virtual void RemoveEvent() { }
    protected virtual void RemoveResource() { }

    /// <summary>Hears an event for as long as the screen or panel lives.</summary>
    protected void Listen(string eventName, MethodDelgate handler) => DispatchMethod.registerEvent(eventName, handler, this);
}
