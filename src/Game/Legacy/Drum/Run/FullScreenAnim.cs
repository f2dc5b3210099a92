namespace Lantern.Game.Legacy.Drum;

/// <summary>Shows the pictures of a pack whose names begin alike one after another, like a film.</summary>
public class FullScreenAnim : Component
{
    /// <summary>Frames a second.</summary>
    public int mFPS = 30;

    /// <summary>The pack, and how the names of its frames begin.</summary>
    public string mFullPath = "", mPrefix = "";

    public bool mLoop = true, mActive = true;

    /// <summary>Each frame shows at its own size.</summary>
    public bool mSnap = true;

    /// <summary>Called with the number of each frame.</summary>
    public Action<int>? callAction;

    /// <summary>Called at the end, unless the film loops.</summary>
    public Action? overAction;

    private Picture mTexture = null!;
    private List<string> mTextureNames = [];
    private int mIndex;
    private float mDelta;

    public int frames => mTextureNames.Count;

    /// <summary>Another film of the pack.</summary>
    public string namePrefix
    {
        get => mPrefix;
        set
        {
            mPrefix = value;
            RebuildSpriteList();
        }
    }

    public void Play(Action onOver)
    {
        overAction = onOver;
        ResetToBeginning();
    }

    public void Pause() => mActive = false;

    public void ResetToBeginning()
    {
        (mIndex, mDelta, mActive) = (0, 0, true);
        ShowFrame();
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
        if (mActive) ShowFrame();
        else overAction?.Invoke();
        callAction?.Invoke(mIndex);
    }

    private void ShowFrame()
    {
        mTexture.Name = mTextureNames[mIndex];
        if (mSnap) mTexture.NativeSize();
    }

    private void RebuildSpriteList()
    {
        mTextureNames = [.. Content.In($"art/{mFullPath}").Where(name => name.StartsWith(mPrefix, StringComparison.Ordinal))
            .Order(StringComparer.Ordinal)];
        mTexture.Pack = mFullPath;
    }
}
