namespace Lantern.Game.Features.Guild;

/// <summary>Checks a name for a guild, without founding one.</summary>
public class FamilyCreateFrame : GuildPopup
{
    private const int LongestName = 6, BannedText = 9038;

    [Bound] public TextInput m_familyNameTf = null!;

    [Op]
    public void OnCreate()
    {
        var name = m_familyNameTf.Text;
        if (name == "") DisplayLanguage.Tip("请输入公会名称", "Write a guild's name.");
        else if (name.Length > LongestName) DisplayLanguage.Tip("名称太长，最多可输入6个字符", "Too long: 6 letters at most.");
        else if (ChatSystemVo.CheckWords(name)) this.CreateTipsText(BannedText);
    }
}
