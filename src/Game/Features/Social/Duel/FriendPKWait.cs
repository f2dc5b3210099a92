namespace Lantern.Game.Features.Social;

/// <summary>Shown until the friend who was invited to a duel has answered.</summary>
public class FriendPKWait : UIBaseView
{
    public const string Template = "FriendPKWait@01";
    public const string OnDesTroy = "FriendIsShoping";

    private const int RefusedText = 320005, AcceptedText = 320006, KnockingText = 320014;
    private const float BusySeconds = 2;

    // Each second, two more of these characters are shown.
    private const string Dots = ". . . . ";

    private static readonly int[] BusyTexts = [260033, 260034, 260035];

    [Bound] public Label des = null!;

    private int _shown;

    public FriendPKWait() => m_UIBaseType = UIBaseType.TipsBox;

    /// <summary>Takes the invitation back.</summary>
    public override void OnClose()
    {
        if (IsClosing) return;
        RoleManager.Request(SocialEvents.CS_QuitPK, 0);
        CloseView();
    }

    protected override void OnInit()
    {
        Later(Knock, 0, every: 1);
        Listen(FriendPKInvite.REFUSE, _ => CloseWith(RefusedText));
        Listen(FriendPKInvite.ACCEPT, _ => CloseWith(AcceptedText));
        Listen(OnDesTroy, payload =>
        {
            if (payload is List<object> and [var reason, ..]
                && BusyTexts.ElementAtOrDefault(CommonTool.ToInt32(reason) - 1) is not 0 and var text)
                Later(() => CloseWith(text), BusySeconds);
        });
    }

    private void Knock()
    {
        _shown = (_shown + 2) % Dots.Length;
        des.Text = this.GetText(KnockingText) + Dots[.._shown];
    }

    private void CloseWith(int text)
    {
        if (IsClosing) return;
        this.CreateTipsText(text);
        CloseView();
    }
}
