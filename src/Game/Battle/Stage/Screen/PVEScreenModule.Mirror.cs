namespace Lantern.Game.Battle.Stage;

// The mirror scene: copies of all figures on the stage, which can act in a story while the units themselves are hidden.
public partial class PVEScreenModule
{
    private const string CloneRoleSpace = "CloneRoleSpace", Figure = "child";

    private Node? CloneNewBg;

    public Node? CloneSpace()
    {
        if (ScreenElements.getInstance?.mRoleSpace is not { } space) return null;
        CloseCloneSpace();
        var cloneSpace = new Node(CloneRoleSpace, space.Parent) { Layer = space.Layer };
        StoryVo.Instance.curCloneSpace = cloneSpace;
        foreach (var unit in space.Children.ToList())
        {
            if (!unit.Shown || unit.Find(Figure) is not { } figure) continue;
            var place = new Node(unit.Name, cloneSpace) { Position = unit.Position, Scale = unit.Scale, Turn = unit.Turn };
            var copy = figure.Copy(place);
            (copy.Position, copy.Scale, copy.Turn) = (figure.Position, figure.Scale, figure.Turn);
            if (unit.Get<FoeControl>() is { } control && copy.Get<Puppet>() is { } puppet) StoryDoMirrorAnimation.Take(control, puppet);
        }
        space.Shown = false;
        return cloneSpace;
    }

    /// <summary>A copy that stands in for the background until the mirror scene closes. The scene may change it.</summary>
    public Node? CloneBackGroud()
    {
        if (!currentBgPrefab.Alive() || CloneNewBg.Alive()) return CloneNewBg;
        CloneNewBg = currentBgPrefab.Copy(currentBgPrefab.Parent);
        CloneNewBg.Get<BackgroundController>()?.InitInGame();
        currentBgPrefab.Shown = false;
        return CloneNewBg;
    }

    public void CloseCloneSpace()
    {
        StoryDoMirrorAnimation.Clear();
        GameData.dispose(CloneNewBg);
        if (currentBgPrefab.Alive()) currentBgPrefab.Shown = true;
        if (StoryVo.Instance.curCloneSpace is not { } cloneSpace) return;
        StoryVo.Instance.curCloneSpace = null;
        GameData.dispose(cloneSpace);
        ScreenElements.getInstance?.mRoleSpace?.Shown = true;
    }
}
