namespace Lantern.Game.Ui;

/// <summary>The steps of a view that builds a screen.</summary>
public interface IView<in T>
{
    void create(T data);
    void update(T data);
    void addEvents();
    void removeEvents();
}

/// <summary>A view over a data store. The constructor calls <c>create</c>, so set fields in initialisers or in <c>create</c>.</summary>
public class ViewBase<T> : IView<T>, IMyDispose
{
    private readonly Ears _ears = new();
    public T data = default!;

    public ViewBase() => create();
    public ViewBase(T data) => create(data);

    public virtual void create() => addEvents();

    public virtual void create(T data)
    {
        this.data = data;
        addEvents();
    }

    public virtual void update(T data) => this.data = data;
    public virtual void addEvents() { }
    public virtual void removeEvents() => _ears.Close();
    public virtual void dispose() => removeEvents();

    /// <summary>Hears an event until <see cref="removeEvents"/>.</summary>
    protected void Listen(string name, MethodDelgate handler) => _ears.Hear(name, handler);
}

/// <summary>A view without data; its constructor builds it.</summary>
public class ViewBase
{
    public ViewBase() => Create();

    public virtual void Create() => AddEvents();
    public virtual void AddEvents() { }
    public virtual void RemoveEvents() { }
    public virtual void Dispose() => RemoveEvents();
}
