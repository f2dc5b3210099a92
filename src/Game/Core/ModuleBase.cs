namespace Lantern.Game.Core;

/// <summary>A feature that listens on the bus for the whole run.</summary>
public interface IModule
{
    void create();
    void addEvents();
    void removeEvents();
    void update();
}

/// <summary>Lets go of what it holds when told to.</summary>
public interface IMyDispose
{
    void dispose();
}

/// <summary>
/// The base of every feature's module. <see cref="ModulesManager"/> makes the class named like its <see cref="ModuleType"/>.
/// </summary>
public class ModuleBase : IModule, IMyDispose
{
    public ModuleBase() => create();

    /// <summary>Runs inside the base constructor: after the subclass's field initialisers, before its constructor's body.</summary>
    public virtual void create() => addEvents();

    public virtual void addEvents()
    {
    }

    public virtual void removeEvents() => DispatchMethod.removeEvent2(GetType().Name);

    public virtual void dispose() => removeEvents();

    /// <summary>Resets the module's data for a new login; its handlers stay.</summary>
    public virtual void revert()
    {
    }

    /// <summary>Called every frame.</summary>
    public virtual void update()
    {
    }

    /// <summary>Hears an event until <see cref="removeEvents"/>.</summary>
    protected void Listen(string name, MethodDelgate handler) => DispatchMethod.registerEvent2(GetType().Name, name, handler);
}
