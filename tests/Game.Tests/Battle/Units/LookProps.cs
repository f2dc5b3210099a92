namespace Lantern.Game.Tests;

public class LookProps : BattlePlayThrough
{
    [Theory]
    [InlineData("sun stone tower"), InlineData("rain wall"), InlineData("snow"), InlineData("thunder")]
    public void Look(string props)
    {
        NewRoleInTheWorld();
        OpenLevel(1004);
        ConfigManager.Instance.getLevelByDBNode(1004)!.props = props;
        EnterLevel(1004);
        var n = props.Split(' ')[0];
        List<string> log = [];
        void Note(string at) => log.Add($"{at} {Fight.elapsedTime} " + string.Join(' ', Fight.mys.Concat(Fight.enemys).Select(r => $"{r.foeControl!.foeData!.attribute_FoeData.foeAttribute.Hp}[{string.Join(',', r.foeControl!.foeData!.bufferList.Select(b => b.bufferID))}]")));
        Play(1.5f); SavePicture($"/tmp/pr/{n}0.png");
        Drum("F"); Play(1.2f); SavePicture($"/tmp/pr/{n}1.png"); Note("a");
        Drum("R"); Play(0.5f); SavePicture($"/tmp/pr/{n}2.png"); Note("r");
        for (var i = 3; i < 8; i++) { Drum("F"); Play(0.1f); SavePicture($"/tmp/pr/{n}{i}.png"); Note("f"); }
        File.WriteAllLines($"/tmp/pr/{n}.txt", log.Concat(Errors));
        Assert.Empty(Errors);
    }
}
