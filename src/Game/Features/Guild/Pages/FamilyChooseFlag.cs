namespace Lantern.Game.Features.Guild;

/// <summary>The choice of the guild's flag.</summary>
public class FamilyChooseFlag() : GuildPopup(DESTROY)
{
    public const string DESTROY = "FamilyFlagItem@01DESTROY";

    [Bound] public List<Picture> m_flags = [];

    private const int SameFlagText = 550016;

    [Bound] public Node m_worn = null!;

    [Op]
    public void OnFlag(Node flag)
    {
        if (flag.Place == Store.m_familyInfo.Flag) this.CreateTipsText(SameFlagText);
        else GuildScreens.Raise(GuildEvents.CS_Request_ModifyIcon, flag.Place);
    }

    protected override void OnInit()
    {
        foreach (var (number, flag) in m_flags.Index()) flag.Name = $"{number}";
        if (m_flags.ElementAtOrDefault(Store.m_familyInfo.Flag) is { } current) m_worn.Put(current.Node);
    }
}
