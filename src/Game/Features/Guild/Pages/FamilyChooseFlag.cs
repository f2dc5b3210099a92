namespace Lantern.Game.Features.Guild;

/// <summary>The choice of the guild's flag.</summary>
public class FamilyChooseFlag() : GuildPopup(DESTROY)
{
    public const string DESTROY = "FamilyFlagItem@01DESTROY";

    [Bound] public List<Picture> m_flags = [];

    [Op] public void OnFlag(Node flag) => GuildScreens.Raise(GuildEvents.CS_Request_ModifyIcon, flag.Place);

    protected override void OnInit()
    {
        foreach (var (number, flag) in m_flags.Index()) (flag.Name, flag.Gray) = ($"{number}", number == Store.m_familyInfo.Flag);
    }
}
