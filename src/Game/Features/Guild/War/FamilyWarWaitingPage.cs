namespace Lantern.Game.Features.Guild;

/// <summary>The time that the search for rivals takes, on a page of its own.</summary>
public class FamilyWarWaitingPage() : GuildPopup(GuildEvents.FamilyWarWaitingPage2)
{
    [Bound] public Label m_timeLable = null!;

    private int time;

    [Op]
    public void onClickCancle()
    {
        GuildScreens.Raise(GuildEvents.CS_GuildWar_MatchingCancel);
        OnClose();
    }

    protected override void OnInit() => Later(() => m_timeLable.Text = CommonTool.GetTimeToString2(time++), 0, every: 1);
}
