namespace Lantern.Game.Legacy;

/// <summary>A boss on the button of his level: he dances while it is chosen, and enters late where his level has just opened.</summary>
public class MonsterDance : Component
{
    private const string Boss = "demon1";
    private const int FirstBoss = 4, SecondBoss = 9;
    private const float EntranceSeconds = 1;

    [Bound] public Puppet animator = null!;

    /// <summary>The light under him.</summary>
    [Bound] public Node obj = null!;

    public void setplay() => animator.Enabled = obj.Shown = true;

    /// <summary>He stands as he did before the dance.</summary>
    public void setstop()
    {
        animator.Play(animator.Motion);
        animator.Enabled = obj.Shown = false;
    }

    protected override void OnFirst()
    {
        var sp = Node.Find("But_Level_Sp")!;
        if (sp.Get<Picture>()!.Name != Boss) return;
        setstop();
        Node.Need<Listener>().onSelect += (_, selected) =>
        {
            if (selected) setplay();
            else setstop();
        };
        var isNews = ReadEntity.show_boss && ReadEntity.getLastOpenLevel() == (ReadEntity.chapter_choose == 1 ? FirstBoss : SecondBoss);
        Later(() => (animator.Node.Shown, sp.Shown) = (true, false), isNews ? EntranceSeconds : 0);
    }
}
