namespace Lantern.Game.Features.Social;

/// <summary>The messages that have run across the screen since the login, the newest first.</summary>
public class PersonalSystemMsg : PersonalBase
{
    [Bound] public Label m_messages = null!;
    [Bound] public Scroller m_scroller = null!;

    protected override void OnShown()
    {
        var messages = ChatSystemVo.Instance.SystemList;
        m_messages.Text = messages.Count == 0
            ? DisplayLanguage.Pick("今晚还没有消息。", "No messages yet tonight.")
            : string.Join("\n", messages.Select(message => $"{message.Time}  {message.Text}"));
        m_scroller.ToStart();
    }
}
