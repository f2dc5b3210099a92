namespace Lantern.Game.App;

// The talk with the world. It outlives its connection: after a break it goes on where it broke off, a fight included.
public partial class SocketMsgList
{
    private Talk? _talk;

    // Begun on the connection that follows a break; the server says whether it is the old one or a new one.
    private Talk? _next;

    /// <summary>The role is in the world, but the connection that led there is lost.</summary>
    public bool IsCutOff => _talk != null && (!Client.isConnected() || Client._mySocket!.Talk != _talk);

    /// <summary>Requests to the world wait until its connection is back; those of the login prepare it.</summary>
    public bool MustWait(BaseMsg msg) =>
        IsCutOff && msg is CRPCMsg request && !IsOfLogin(EventUtil.GetInstance().GetEventName(request.eventId));

    private static bool IsOfLogin(string? request) => request?.StartsWith("CD_", StringComparison.Ordinal) == true;

    /// <summary>The player leaves the world.</summary>
    public void EndTalk()
    {
        if (_talk != null && !IsCutOff) Client.send(Frames.Farewell());
        (_talk, _next) = (null, null);
        _sendQueue.Clear();
    }

    /// <summary>Only a talk goes on with the next connection. What else still waits was meant for the last one.</summary>
    public void DropUnsent()
    {
        if (_talk == null) _sendQueue.Clear();
    }

    /// <summary>Begins the talk on a new connection to the world; after a break it offers to go on with the old one.</summary>
    private void BeginTalk(MySocket socket, int code, bool afterBreak)
    {
        var talk = socket.Talk = new Talk(code);
        if (!afterBreak || _talk == null) (_talk, _next) = (talk, null);
        else
        {
            _next = talk;
            socket.Send(new CTalkMsg(_talk.Code, _talk.Heard));
        }
    }

    /// <summary>The server has kept the player's place.</summary>
    private void GoOn(CTalkMsg answer)
    {
        if (_talk is not { } before || _next is not { } talk || answer.Talk != before.Code) return;
        talk.GoOnFrom(before);
        (_talk, _next) = (talk, null);
        foreach (var request in talk.After(answer.Heard) ?? []) Client._mySocket?.Send(request);
        MyDebug.Log("the talk goes on");
        EndBreak(goesOn: true);
    }

    // True when the server has forgotten the player's place. What was asked of the old world is void.
    private bool BeginsAnew()
    {
        if (_next == null) return false;
        (_talk, _next, _button) = (_next, null, default);
        _sendQueue.Clear();
        return true;
    }
}
