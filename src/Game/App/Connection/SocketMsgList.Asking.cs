namespace Lantern.Game.App;

// Where a tap has asked the world for something, the next one waits until all of the answer is there and the eye has seen it.
public partial class SocketMsgList
{
    private const float SecondsToSee = 0.35f;

    /// <summary>The button, and the number of its request in the talk.</summary>
    [Lasts(One.Login)] private (Node? Node, float AskedAt, int Request) _button;

    private bool IsAtWork(Node clicked) =>
        clicked == _button.Node && (Now.Real < _button.AskedAt + SecondsToSee || _talk?.Confirmed < _button.Request);

    // What repeats while it is held is meant for quick taps, too.
    private void NoteButton(SentRequest request)
    {
        if (_talk == null || IsOfLogin(request.Name) || Pointer.Clicking is not { } button || button.Get<UIButtonLongPressEvent>() != null) return;
        _button = (button, Now.Real, _talk.Said + 1);

        // The server echoes it when it has answered all that came before.
        writeSendMsg(Frames.Heartbeat(_talk.Heard));
    }
}
