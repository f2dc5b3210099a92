namespace Lantern.Game.Battle.Units;

/// <summary>What a weather does to the whole stage: the colours of the land, what falls in front of it, and its sound.</summary>
public class WeatherSky : Component
{
    private const float FadeSeconds = 1, SecondsPerLayer = 0.15f, FarewellSeconds = 3;

    /// <summary>The ending of the land's pictures in this weather, such as "-rain"; none for their own colours.</summary>
    public string mood = "";

    /// <summary>Lies over the whole picture.</summary>
    [Bound] public Node veil = null!;

    /// <summary>A pattern in the veil that keeps falling, and by how much of the screen each second.</summary>
    [Bound] public Picture? falling;
    public Vector2 fall;

    /// <summary>Heard for as long as the weather lasts.</summary>
    public string ambience = "";

    private bool _entered, _left;

    /// <summary>It rules the stage: it has come and does not leave yet.</summary>
    public bool Stands => _entered && !_left;

    private List<WeatherSky> Others => [.. Engine.Stage.Current.Root.Below<WeatherSky>().Where(other => other != this && !other._left)];

    public void Enter()
    {
        if (_entered) return;
        (_entered, veil.Shown, veil.Alpha) = (true, true, 0);
        veil.FadeTo(1, FadeSeconds);
        GameMusicSpace.Static_PlayAudioByName(ambience, MusicSpaceType.weatherSoundClip, isLoop: true);
        Run(RepaintLand(mood));
    }

    public void Leave()
    {
        if (!Stands) return;
        _left = true;
        veil.FadeTo(0, FadeSeconds);
        FallSilent();
        // The land outlives the weather, and takes its own colours back unless another one is on its way.
        if (Others.Count == 0 && PVEManager.Instance.pveScreenModule?.bgGroundControler is { } land) land.Run(RepaintLand(land.Hour));
    }

    /// <summary>Lets a weather that the server has removed play its departure, then disposes of its actor.</summary>
    public void SeeOff(Role actor)
    {
        ChangeWeather.SendHome([actor.MyScriptsCollection!]);
        Later(actor.dispose, FarewellSeconds);
    }

    protected override void OnLate()
    {
        if (ScreenElements.getInstance?.mCameraMove is { } camera)
            veil.WorldPosition = camera.Node.WorldPosition with { Z = veil.WorldPosition.Z };
        if (falling == null) return;
        var shift = falling.Look.Shift + fall * Now.GameStep;
        falling.Look.Shift = new Vector2(shift.X % 1, shift.Y % 1);
    }

    protected override void OnGone()
    {
        if (Stands) FallSilent();
    }

    private void FallSilent()
    {
        if (GameMusicSpace.Static_GetAudioSource(MusicSpaceType.weatherSoundClip)?.Clip?.Name != ambience) return;
        if (!Others.Exists(other => other.Stands && other.ambience == ambience))
            GameMusicSpace.Static_StopAudioByType(MusicSpaceType.weatherSoundClip);
    }

    // One layer after the other, from the back: making all the pictures at once would slow the frames down.
    private static IEnumerator<Rest> RepaintLand(string mood)
    {
        foreach (var layer in PVEManager.Instance.pveScreenModule?.currentBgPrefab?.Below<Picture>() ?? [])
        {
            var art = layer.Name.Split('-')[0] + mood;
            if (art == layer.Name || Content.FindImage(layer.Pack, art) == null) continue;
            yield return Rest.Real(SecondsPerLayer);
            if (layer.Alive()) Repaint(layer, art);
        }
    }

    // The old colours fade away in front of the new ones.
    private static void Repaint(Picture layer, string art)
    {
        var old = layer.Node.Copy(layer.Node.Parent);
        old.FadeTo(0, FadeSeconds);
        old.Destroy(FadeSeconds);
        layer.Name = art;
    }
}
