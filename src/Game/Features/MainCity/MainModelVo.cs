namespace Lantern.Game.Features.MainCity;

/// <summary>The store of the main model.</summary>
[Lasts(One.Login)]
public class MainModelVo : Singleton<MainModelVo>
{
    /// <summary>Megabytes that the content update needs; below 0 when it needs a newer program.</summary>
    public float regenerationSize;
}
