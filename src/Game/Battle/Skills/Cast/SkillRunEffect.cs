namespace Lantern.Game.Battle.Skills;

/// <summary>The trail behind a role that runs to its target.</summary>
public class SkillRunEffect : Component
{
    public Vector3 mOffset;

    /// <summary>Seconds until the trail hides itself; -1: it stays until it is hidden.</summary>
    public float mPlayTime = -1;

    public Node? mEffectResource;

    public Node? mEffect { get; private set; }

    protected override void OnFirst()
    {
        mEffect = mEffectResource?.Copy(Node);
        mEffect?.Put(Node);
        mEffect?.Shown = false;
        (Node.Position, Node.Scale) = (mOffset, Vector3.One);
    }

    public void Play()
    {
        mEffect?.Shown = true;
        if (mPlayTime > -1) Later(Hide, mPlayTime);
    }

    public void Hide()
    {
        Cancel(Hide);
        mEffect?.Shown = false;
    }
}
