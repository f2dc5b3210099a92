namespace Lantern.Game.Login;

/// <summary>Gives the grid on its node separate measures for each display language.</summary>
public class LanguageGrid : Component
{
    public List<float> CellWidth = [], CellHeight = [];
    public List<int> ColumnLimit = [];

    protected override void OnMade()
    {
        if (Node.Get<Grid>() is not { } grid) return;
        var language = (int)AppConfig.Instance.m_language;
        grid.PerLine = ColumnLimit.ElementAtOrDefault(language);
        grid.Cell = new Vector2(CellWidth.ElementAtOrDefault(language), CellHeight.ElementAtOrDefault(language));
        grid.LayOut();
    }
}
