using Lantern.Server;

namespace Lantern.Game.Tests;

public class PaperDoubleTests : BattlePlayThrough
{
    private const int Ahu = 3023, Double = 2009;

    private static Role? Seen => Fight.mys.Find(own => own.Vo.dbId == Double);

    [Theory, InlineData(1, true), InlineData(3, false)]
    public void AhuBringsItWhileAPlaceIsFree(int others, bool comes)
    {
        Enter(1001, player =>
        {
            var main = player.State<LineUpState>().Main;
            foreach (var place in Enumerable.Range(2, others)) main[place] = Recruit(player, Ahu);
        });
        Assert.Equal(comes, Seen != null);
    }

    [Fact]
    public void ItFallsAtNoCostAndComesBack()
    {
        Enter(1001, player => player.State<LineUpState>().Main[3] = Recruit(player, Ahu));
        var (paper, leader) = (Seen!, RoleProbe.Instance.ccLeader!);
        var soldier = Fight.mys.Find(own => own.mEntity is SoldierEntity && own != paper)!;
        Assert.Equal(0.3f, MostLife(paper) / MostLife(soldier), 0.02f);
        Assert.True(paper.modelScale.X < soldier.modelScale.X);

        var life = LifeOf(leader);
        paper.foeControl!.foeData!.attribute_FoeData.ChangeLife(-MostLife(paper));
        Assert.Equal(life, LifeOf(leader));
        Play(14);
        Assert.Equal(0, LifeOf(paper));
        Play(3);
        Assert.True(LifeOf(paper) > 0);
    }

    private void Enter(int levelId, Action<Player> prepare)
    {
        NewRoleInTheWorld();
        OpenLevel(levelId);
        OnServer(prepare);
        EnterLevel(levelId);
    }

    private static float MostLife(Role role) => role.foeControl!.foeData!.attribute_FoeData.maxLife;

    private static float LifeOf(Role role) => role.foeControl!.foeData!.attribute_FoeData.foeAttribute.Hp;

    private static string Recruit(Player player, int unit)
    {
        player.Bag.Add(unit, 1);
        return player.Bag.Goods[^1].Uuid;
    }
}
