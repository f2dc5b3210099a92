namespace Lantern.Game.Tests;

public class ShowTextTests
{
    [Fact]
    public void PlayedBeatsTurnGreen()
    {
        Assert.Equal("[ffffff]MARCH :[-] [efb300]D.[-]    [efb300]D.[-]    [efb300]D.[-]    [ff0f1b]E.[-]", ShowText.GetShowTikoText(0, 0));
        Assert.Equal("[ffffff]ADD HP :[-] [00ff00]TIKO.[-] [efb300]TIKO.[-] [efb300]TIKO.[-] [ff0f1b]ZUM.[-]",
            ShowText.GetShowReTikoText(2, 1));
        Assert.Equal("[ffffff]大招 :[-] [00ff00]BON.[-] [00ff00]BON.[-] [00ff00]TIKO.[-] [efb300]ZUM.[-]", ShowText.GetDragonRightText(1, 4));
    }

    [Theory]
    [InlineData(0, 0, "[ffffff]MARCH :[-] [efb300]D.[-]    [efb300]D.[-]    [efb300]D.[-]   [ff0f1b]E.[-]")]
    [InlineData(1, 0, "[ffffff]前进 :[-] [efb300] D.[-]    [efb300] D.[-]    [efb300] D.[-]    [ff0f1b] E.[-]")]
    [InlineData(0, 1, "E.[-]       [ffffff]ATTACK :[-]   [ff0f1b]e.[-]    [ff0f1b]e.[-]    [efb300]d.[-]    [ff0f1b]e.[-]")]
    public void OverviewLinesHaveTheirOwnSpacing(int variant, int row, string end) =>
        Assert.EndsWith(end, ShowText.GetShowTikoZum(variant, row));
}
