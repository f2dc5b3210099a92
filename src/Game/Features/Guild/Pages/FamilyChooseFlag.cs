namespace Lantern.Game.Features.Guild;

/// <summary>The choice of the guild's flag.</summary>
public class FamilyChooseFlag() : GuildPopup(DESTROY)
{
    public const string DESTROY = "FamilyFlagItem@01DESTROY";

    private const int SameFlagText = 550016;

    [Bound] public List<Picture> m_flags = [];
    [Bound] public Node m_mark = null!;

    /// <summary>The present flag.</summary>
    private readonly int flagNumber = Store.m_familyInfo.Flag;

    [Op]
    public void OnFlag(Node flag)
    {
        if (flag.Place == flagNumber) this.CreateTipsText(SameFlagText);
        else GuildScreens.Raise(GuildEvents.CS_Request_ModifyIcon, flag.Place);
    }

    protected override void OnInit()
    {
        foreach (var (number, flag) in m_flags.Index()) flag.Name = $"{number}";
        if (m_flags.ElementAtOrDefault(flagNumber) is { } current) m_mark.Put(current.Node);
    }
}
