namespace Lantern.Game.Ui;

/// <summary>The light behind a reward, in the colour of its quality.</summary>
public static class RewardLight
{
    private const string Template = "RewardLight@01";

    private static readonly string[] Lights = ["light_plain", "light_jade", "light_azure", "light_plum", "light_flame"];

    /// <param name="quality">1 to 5.</param>
    public static string Of(int quality) => Lights[Math.Clamp(quality, 1, Lights.Length) - 1];

    /// <summary>Shows a light at a place of the world after <paramref name="wait"/> seconds.</summary>
    public static void Shine(Node behind, Vector3 place, int quality, float size = 1, float wait = 0)
    {
        var light = ResourcesManager.Load(Template)!;
        light.Put(behind);
        light.WorldPosition = place;
        light.Get<ScaleTween>()!.Wait = wait;
        var picture = light.Get<Picture>()!;
        (picture.Name, picture.Width, picture.Height) = (Of(quality), picture.Width * size, picture.Height * size);
    }
}
