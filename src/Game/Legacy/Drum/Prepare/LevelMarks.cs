namespace Lantern.Game.Legacy.Drum;

/// <summary>A row of marks, of which as many are lit as the class has levels.</summary>
public class LevelMarks : Component
{
    [Bound] public List<Picture> mark = [];

    public void Show(int level)
    {
        for (var i = 0; i < mark.Count; i++) mark[i].Name = i <= level ? "mark_on" : "mark_off";
    }
}
