namespace Lantern.Game.Ui;

/// <summary>The steps of a model that owns a view.</summary>
public interface IModel<T>
{
    void create();
    void update();
    void addEvent();
    void removeEvent();
}

/// <summary>Something that works on one data store.</summary>
public interface IData<T>
{
    T data { get; set; }
}

/// <summary>A model over a data store. The constructor calls <c>create</c>, so set fields in initialisers or in <c>create</c>.</summary>
public class ModelBase<T> : IModel<T>, IMyDispose, IData<T>
{
    private readonly Ears _ears = new();
    protected T _data = default!;

    public ModelBase() => create();
    public ModelBase(T da) => create(da);

    public virtual T data
    {
        get => _data;
        set => _data = value;
    }

    public virtual void create() => addEvent();

    public virtual void create(T da)
    {
        data = da;
        addEvent();
    }

    public virtual void addEvent() { }
    public virtual void removeEvent() => _ears.Close();
    public virtual void update() { }
    public virtual void dispose() => removeEvent();

    /// <summary>Hears an event until <see cref="removeEvent"/>.</summary>
    protected void Listen(string name, MethodDelgate handler) => _ears.Hear(name, handler);
}

/// <summary>A model without data: listens from its construction on, and opens and closes its screen.</summary>
public class ModelBase
{
    private readonly Ears _ears = new();

    public ModelBase() => RegistEvent();

    public virtual void Dispose()
    {
        RemoveEvent();
        CloseView();
    }

    public virtual void RegistEvent() { }
    public virtual void RemoveEvent() => _ears.Close();
    public virtual void OpenView() { }
    public virtual void CloseView() { }

    /// <summary>Hears an event until <see cref="RemoveEvent"/>.</summary>
    protected void Listen(string name, MethodDelgate handler) => _ears.Hear(name, handler);
}
