namespace Lantern.Game.Tests;

public class ShowTextTests
{
    [Fact]
    public void PlayedBeatsTurnGreen()
    {
        Assert.Equal("[ffffff]MARCH :[-] [8fd0ff]D.[-]    [8fd0ff]D.[-]    [8fd0ff]D.[-]    [ffb07a]E.[-]", ShowText.GetShowTikoText(0, 0));
        Assert.Equal("[ffffff]ADD HP :[-] [00ff00]TIKO.[-] [8fd0ff]TIKO.[-] [8fd0ff]TIKO.[-] [ffb07a]ZUM.[-]",
            ShowText.GetShowReTikoText(2, 1));
        Assert.Equal("[ffffff]大招 :[-] [00ff00]BON.[-] [00ff00]BON.[-] [00ff00]TIKO.[-] [ffb07a]ZUM.[-]", ShowText.GetDragonRightText(1, 4));
    }

    [Theory]
    [InlineData(0, 0, "[ffffff]MARCH :[-] [8fd0ff]D.[-]    [8fd0ff]D.[-]    [8fd0ff]D.[-]   [ffb07a]E.[-]")]
    [InlineData(1, 0, "[ffffff]前进 :[-] [8fd0ff] D.[-]    [8fd0ff] D.[-]    [8fd0ff] D.[-]    [ffb07a] E.[-]")]
    [InlineData(0, 1, "E.[-]       [ffffff]ATTACK :[-]   [ffb07a]e.[-]    [ffb07a]e.[-]    [8fd0ff]d.[-]    [ffb07a]e.[-]")]
    public void OverviewLinesHaveTheirOwnSpacing(int variant, int row, string end) =>
        Assert.EndsWith(end, ShowText.GetShowTikoZum(variant, row));
}
