namespace Lantern.Game.Modules;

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
/// The client's part of one feature. To add one, write a subclass with a public constructor, and list in <see cref="addEvents"/> the events
/// that it handles, the requests that it sends and the screens that it opens; it is found by itself. The player's data belongs in a store
/// that lasts one login.
/// </summary>
public class ModuleBase : IModule, IMyDispose
{
    [Lasts(One.Login)] private static (string Request, UIBaseView? From) _awaited;

    public ModuleBase() => create();

    /// <summary>The owner under which the event bus keeps the module's handlers.</summary>
    protected virtual string Group => GetType().Name;

    /// <summary>Runs inside the base constructor: after the subclass's field initialisers, before its constructor's body.</summary>
    public virtual void create() => addEvents();

    public virtual void addEvents()
    {
    }

    public virtual void removeEvents() => DispatchMethod.removeEvent2(Group);

    public virtual void dispose() => removeEvents();

    /// <summary>Called when the login ends, to close what no screen closes by itself. Fields are reset as their attributes say.</summary>
    public virtual void revert()
    {
    }

    /// <summary>Called every frame.</summary>
    public virtual void update()
    {
    }

    /// <summary>Hears an event until <see cref="removeEvents"/>.</summary>
    protected void Listen(string name, MethodDelgate handler) => DispatchMethod.registerEvent2(Group, name, handler);

    /// <summary>Hears an event, but only when it is raised with a value of this type.</summary>
    protected void ListenFor<T>(string name, Action<T> handler) => Listen(name, payload =>
    {
        if (payload is T value) handler(value);
    });

    /// <summary>Sends a request on to the server, with the value or the list of values that it is raised with.</summary>
    /// <param name="before">Runs first, for example to note what was asked for.</param>
    protected void Forward(string request, Action<object?>? before = null) => Listen(request, payload =>
    {
        before?.Invoke(payload);
        RoleManager.Request(request, RoleManager.Arguments(payload));
    });

    /// <summary>Handles the answers that <see cref="Accepts"/> lets through, and then raises one or more events for the screens.</summary>
    protected void OnReply(string name, Action<Reply>? take, params string[] then) => OnPush(name, reply =>
    {
        if (!Accepts(name, reply)) return;
        take?.Invoke(reply);
        foreach (var news in then) DispatchMethod.dispatchEvent(news);
    });

    /// <summary>Handles every message of a name, refusals too, and then raises one or more events for the screens.</summary>
    protected void OnPush(string name, Action<Reply> take, params string[] then) => Listen(name, payload =>
    {
        take(new Reply(payload));
        foreach (var news in then) DispatchMethod.dispatchEvent(news);
    });

    /// <summary>A request and its answer: <see cref="Forward"/> and <see cref="OnReply"/>.</summary>
    protected void Serve(string request, string answer, Action<Reply>? take, Action<object?>? before = null, params string[] then)
    {
        Forward(request, before);
        OnReply(answer, take, then);
    }

    /// <summary>
    /// Opens a screen by the answer to a request, unless the player has left the page that asked for it, or has asked for another.
    /// </summary>
    protected Action<Reply> IfAwaited(string request, Action<Reply> open)
    {
        Listen(request, _ => _awaited = (request, UIManager.Instance.FrontPage));
        return reply =>
        {
            if (_awaited == (request, UIManager.Instance.FrontPage)) open(reply);
        };
    }

    /// <summary>Whether an answer reports success. Override it where another field tells that, or to explain refusals.</summary>
    protected virtual bool Accepts(string name, Reply reply)
    {
        if (reply.RetCode != 0) MyDebug.LogError($"{name} error {reply.RetCode}");
        return reply.RetCode == 0;
    }

    /// <summary>Opens and closes a screen by two events.</summary>
    /// <param name="turnTo">Turns the screen to the page that a door's row names.</param>
    protected void Screen(string template, string open, string close, Action<string>? turnTo = null)
    {
        Listen(open, _ => UIManager.Instance.OpenPanel(template));
        Listen(close, _ => UIManager.Instance.ClosePanel(template));
        if (turnTo != null) ModulesManager.Instance.AddPages(open, turnTo);
    }

    /// <summary>Lights the badges of a kind while a check is true. A new kind is its feature's row id: badge="140" in a template.</summary>
    protected static void Badge(int kind, Func<bool> holds) => RedPointManager.When((RedPointType)kind, _ => holds());

    /// <summary>The same for a kind that single things have too: the check gets the thing, or null.</summary>
    protected static void Badge(RedPointType kind, Func<object?, bool> holds) => RedPointManager.When(kind, holds);

    /// <summary>The same for a check that counts: a door that the player has visited lights again when there is more.</summary>
    protected static void Badge(RedPointType kind, Func<object?, int> count) => RedPointManager.Count(kind, count);
}
