namespace Lantern.Game.App;

// After a tap that sent a request, taps at the same place do not count until the answer is complete and has been seen.
public partial class SocketMsgList
{
    private const float SecondsToSee = 0.35f;

    /// <summary>The button last tapped, when it sent its request, and that request's number in the talk.</summary>
    [Lasts(One.Login)] private (Node? Node, float AskedAt, int Request) _button;

    private bool IsAtWork(Node clicked) =>
        clicked == _button.Node && (Now.Real < _button.AskedAt + SecondsToSee || _talk?.Confirmed < _button.Request);

    // A button that repeats while it is held is also meant for quick taps, so it is left out.
    private void NoteButton(SentRequest request)
    {
        if (_talk == null || IsOfLogin(request.Name) || Pointer.Clicking is not { } button
            || button.Get<UIButtonLongPressEvent>() != null) return;
        _button = (button, Now.Real, _talk.Said + 1);

        // The server echoes the heartbeat when it has answered everything before it.
        writeSendMsg(Frames.Heartbeat(_talk.Heard));
    }
}
