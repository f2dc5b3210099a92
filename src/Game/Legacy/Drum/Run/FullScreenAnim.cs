namespace Lantern.Game.Legacy.Drum;

/// <summary>Shows the pictures of a pack whose names begin alike one after another, like a film.</summary>
public class FullScreenAnim : Component
{
    /// <summary>Frames a second.</summary>
    public int mFPS = 30;

    /// <summary>The pack, and how the names of its frames begin.</summary>
    public string mFullPath = "", mPrefix = "";

    public bool mLoop = true, mActive = true;

    private Picture mTexture = null!;
    private List<string> mTextureNames = [];
    private int mIndex;
    private float mDelta;

    public int frames => mTextureNames.Count;

    public void Pause() => mActive = false;

    public void ResetToBeginning()
    {
        (mIndex, mDelta, mActive) = (0, 0, true);
        mTexture.Name = mTextureNames[0];
    }

    protected override void OnMade()
    {
        mTexture = Node.Get<Picture>()!;
        RebuildSpriteList();
    }

    protected override void OnFrame()
    {
        if (!mActive || frames < 2) return;
        mDelta += Now.GameStep * mFPS;
        if (mDelta < 1) return;
        mDelta--;
        if (++mIndex == frames)
        {
            mIndex = 0;
            mActive = mLoop;
        }
        if (mActive) mTexture.Name = mTextureNames[mIndex];
    }

    private void RebuildSpriteList()
    {
        mTextureNames = [.. Content.In($"art/{mFullPath}").Where(name => name.StartsWith(mPrefix, StringComparison.Ordinal)).Order(StringComparer.Ordinal)];
        mTexture.Pack = mFullPath;
    }
}
