namespace Lantern.Game.App;

// The talk is the exchange of messages with the world. It outlives its connection: after a break it resumes, even in a fight.
public partial class SocketMsgList
{
    private Talk? _talk;

    // The talk begun on the connection after a break, until the server says whether the old one goes on.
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

    /// <summary>Without a talk, the waiting messages were meant for the last connection and are dropped.</summary>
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

    /// <summary>The server has kept the player's place: the old talk goes on, and requests that did not arrive are sent again.</summary>
    private void GoOn(CTalkMsg answer)
    {
        if (_talk is not { } before || _next is not { } talk || answer.Talk != before.Code) return;
        talk.GoOnFrom(before);
        (_talk, _next) = (talk, null);
        foreach (var request in talk.After(answer.Heard) ?? []) Client._mySocket?.Send(request);
        MyDebug.Log("the talk goes on");
        EndBreak(goesOn: true);
    }

    // True when the server has lost the player's place and sends the world anew. Requests to the old world are dropped.
    private bool BeginsAnew()
    {
        if (_next == null) return false;
        (_talk, _next, _button) = (_next, null, default);
        _sendQueue.Clear();
        return true;
    }
}
