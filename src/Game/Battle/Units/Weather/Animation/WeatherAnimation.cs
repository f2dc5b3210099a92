namespace Lantern.Game.Battle.Units;

/// <summary>Frames that advance with the fixed steps, slower when their actor is slowed.</summary>
public abstract class WeatherFrames : Component
{
    protected const int StepsPerFrame = 4;

    public float Speed = 1;
    public bool isLoop;
    public Image[] SpriteArray = [];

    /// <summary>The frame to show after that many steps; null once all runs are over.</summary>
    protected Image? FrameOf(Image[] frames, float steps, int runs)
    {
        var frame = (int)(Speed * steps) / StepsPerFrame;
        return frames.Length > 0 && (isLoop || frame / frames.Length < Math.Max(runs, 1)) ? frames[frame % frames.Length] : null;
    }
}

/// <summary>One action of a stage object. The tweens on its node never run: they are patterns for the controller's own.</summary>
public class WeatherAnimation : WeatherFrames
{
    /// <summary>The play time of a loop.</summary>
    public const float Endless = 9999999;

    public int PlayTimes = 1;
    public Image[] FlickerArray = [];

    /// <summary>A still picture for the whole action.</summary>
    public Image? CommonPiexl;

    public WeatherEffects? effects;
    public WeatherAnimatorMini? AniMini;

    public float GetTime() => isLoop ? Endless : SpriteArray.Length * Now.FixedStep * StepsPerFrame / Speed * PlayTimes;

    public void PlaySprite(Picture? renderer, float steps)
    {
        if (FrameOf(SpriteArray, steps, PlayTimes) is { } frame) renderer?.Image = frame;
    }

    public void PlayFlicke(Picture? renderer, float steps)
    {
        var frame = FrameOf(FlickerArray, steps, PlayTimes);
        if (frame != null || FlickerArray.Length == 0) renderer?.Image = frame;
    }
}

/// <summary>A small run of frames beside an action's own.</summary>
public class WeatherAnimationMini : WeatherFrames
{
    public void PlaySprite(Picture renderer, float steps)
    {
        if (FrameOf(SpriteArray, steps, runs: 1) is { } frame) renderer.Image = frame;
    }
}

/// <summary>The small runs of frames of an action, with the place and scale of each.</summary>
public class WeatherAnimatorMini : Component
{
    public List<WeatherAnimationMini> AnimationMini = [];
    public List<Vector3> m_Pos = [], m_Size = [];
}

/// <summary>The effects of an action, with the place of each and the size and speed of its particles.</summary>
public class WeatherEffects : Component
{
    public List<Node> m_Effcet = [];
    public List<Vector3> m_Pos = [];
    public List<float> m_Size = [], m_Speed = [];
}

/// <summary>The actions of a stage object, each named like its node.</summary>
public class WeatherAnimator : Component
{
    [Bound] public List<WeatherAnimation> Anime = [];

    public int GetAnimationIdx(string name) => Anime.FindIndex(action => action.Node.Name == name);

    public WeatherAnimation? GetAnimation(string name) => Anime.ElementAtOrDefault(GetAnimationIdx(name));
}
