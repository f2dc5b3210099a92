namespace Lantern.Game.Rhythm;

/// <summary>A sequence of keys that a screen asks for, with the events of its keys and the seconds allowed between them.</summary>
public class PianoDynamicComandVo
{
    public string mLengLimit = "", mComand = "";
    public string[] mKeysCommand = [];
    public bool right = true;
    public char split = ',';
    public float[] mMinTime = [0.25f, 0.25f, 0.25f], mMaxTime = [0.75f, 0.75f, 0.75f];
}
