namespace Lantern.Game.Login;

/// <summary>Makes the label on its node smaller in English, which needs more room.</summary>
public class LangugeScale : Component
{
    public float scale = 0.8f;

    protected override void OnFirst()
    {
        if (AppConfig.Instance.m_language == AppConfig.LanguageType.English && Node.Get<Label>() is { } mLable)
            mLable.Size = (int)(scale * mLable.Size);
    }
}
