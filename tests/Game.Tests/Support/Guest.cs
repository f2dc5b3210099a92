using System.Reflection;
using System.Runtime.Loader;

namespace Lantern.Game.Tests;

/// <summary>
/// A second real client on the server of a play-through. The game keeps much in static fields, so its assemblies are loaded a second time.
/// The second copy is called by the names of <see cref="GuestPlay"/>'s methods.
/// </summary>
public sealed class Guest : IDisposable
{
    private readonly IDisposable _play;

    public Guest(PlayThrough host)
    {
        var type = new Copies().LoadFromAssemblyPath(typeof(GuestPlay).Assembly.Location).GetType(typeof(GuestPlay).FullName!)!;
        Func<int, (int, int)?> trafficOf = port => host.Server.TrafficOf(port) is { } traffic
            ? (traffic.FramesHandled, traffic.FramesSent) : null;
        _play = (IDisposable)Activator.CreateInstance(type, host.Server.Port, trafficOf)!;
    }

    public T Ask<T>(string method, params object[] arguments) => (T)Call(method, arguments)!;

    public void Do(string method, params object[] arguments) => Call(method, arguments);

    public void Send(string request, params object[] arguments) => Do("Send", request, arguments);

    public void Dispose() => _play.Dispose();

    private object? Call(string method, object[] arguments)
    {
        var found = _play.GetType().GetMethods().First(one => one.Name == method && one.GetParameters().Length == arguments.Length);
        return found.Invoke(_play, BindingFlags.DoNotWrapExceptions, null, arguments, null);
    }

    private sealed class Copies : AssemblyLoadContext
    {
        protected override Assembly? Load(AssemblyName name) => name.Name!.StartsWith("Lantern.", StringComparison.Ordinal)
            ? LoadFromAssemblyPath(Path.Combine(AppContext.BaseDirectory, name.Name + ".dll"))
            : null;
    }
}

/// <summary>What the second client does. Only plain values go in and out.</summary>
public sealed class GuestPlay(int port, Func<int, (int Handled, int Sent)?> trafficOf) : ArenaPlayThrough(port, trafficOf)
{
    public int MyId => SocketMsgList.getInstance._dbId;

    public string Scene => $"{SceneManager.curScene?.GetType().Name}";

    public string[] Faults => [.. Errors];

    public string Own => TwoPeoplePlayThrough.Seen(RoleProbe.Instance.mTeam1);

    public string Rivals => TwoPeoplePlayThrough.Seen(RoleProbe.Instance.mTeam2);

    public bool MayCallTheWeather => WeatherOnClick.FirstOnStage() != null;

    public bool MeetsADefence => Army(RoleProbe.Instance.mTeam2).TrueForAll(rival => rival.mRoleState == RoleState.Fanji);

    /// <summary>Result, end, own and other knock-outs, and the new points; none before the settlement.</summary>
    public int[] Result => Settlement is { } end ? [end.result, end.endtype, end.mscore, end.tscore, end.mark] : [];

    /// <summary>The pad that is pressed on each of the player's beats, and once a fallen army may get up.</summary>
    public string Drums { get; set; } = "";

    public bool Waits => GuildWarTests.Waits;

    public bool Sees(string path) => Visible(path);

    public string Reads(string path) => TextOf(path);

    public void Press(string path) => Tap(path);

    public void Enter(string name)
    {
        NewRoleInTheWorld(name, race: 2);
        HearSettlements();
    }

    public void OneFrame()
    {
        Frame();
        if (Drums == "") return;
        if (Visible("ReliveBtn")) Stage.Press("F");
        else TryPress(Drums);
    }

    /// <summary>A walk in the city by a tap so far from where the player stands.</summary>
    public void WalkBy(float x, float y) => MainModule.WalkTo(RoleManager.Instance.entity!.getPoint3D() + new Vector3(x, y, 0));

    public void SearchForARival()
    {
        OpenArena();
        Tap("btnMatch");
    }

    /// <summary>The client ends without saying goodbye.</summary>
    public void Vanish() => SocketClient.getInstance.disConnect();

    public void Send(string request, object[] arguments) => RoleManager.Request(request, arguments);

    public bool HasRead(string toast) => Toasts.Exists(line => line.Contains(toast));

    public void Picture(string file) => SavePicture(file);
}
