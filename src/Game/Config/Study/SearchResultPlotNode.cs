namespace Lantern.Game.Config;

/// <summary>A story at a site of the study map; stories that share a picture form a group.</summary>
public class SearchResultPlotNode
{
    public int id { get; set; }
    public string img_light { get; set; } = "";
    public string img_dark { get; set; } = "";
    public string site_name { get; set; } = "";
    public string plot_id { get; set; } = "";
    public string text_cn { get; set; } = "";
    public string text_en { get; set; } = "";
    public string bgm { get; set; } = "";
    public string engbgm { get; set; } = "";
}
