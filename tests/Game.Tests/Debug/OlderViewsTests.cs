namespace Lantern.Game.Tests;

/// <summary>The older views that only the builders' bench opens.</summary>
public class OlderViewsTests : PlayThrough
{
    [Fact]
    public void AnOlderConversationShowsItsLinesOnceAndTellsItsEnd()
    {
        NewRoleInTheWorld();
        var ends = new List<(int, bool)>();
        var window = PlotDialogue.getCurr(10081)!;
        window.callFunc = (line, isOver) => ends.Add((line, isOver));
        window.Play(0, 1);
        Assert.Same(window, PlotDialogue.getCurr(10081));
        var first = window.area.m_descripTf.Text;
        Tap("dialogueFrame");
        Assert.True(ends.Count == 0 && window.area.m_descripTf.Text != first);
        Tap("dialogueFrame");
        Assert.Equal([(1, true)], ends);
        Assert.False(window.Node.Shown);
        Assert.Null(PlotDialogue.Create(-5));
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheOlderTreeOfSpellsNamesTheSevenOfABranch()
    {
        NewRoleInTheWorld();
        UIManager.Instance.OpenPanel(GodTreeView.Template);
        Play(0.5f);
        Tap("GoodButton");
        Play(0.3f);
        Shoot("older-tree");
        var view = Find("GodTreeView@01(Clone)").Get<GodTreeView>()!;
        Assert.Equal(7, view.spells.Select(spell => spell.Text).Where(text => text != "").Distinct().Count());
        Tap("GodTreeView@01(Clone)/back");
        Assert.True(Visible("StartButton"));
        Tap("GodTreeView@01(Clone)/back");
        Assert.False(Visible("GodTreeView@01(Clone)"));
    }
}
