namespace Lantern.Game.Ui;

/// <summary>Greys or restores all pictures below its node.</summary>
public class SetGray : Component
{
    public bool isInit = true;                      // the pictures have not been gathered yet

    private List<Picture> m_sprite = [];

    /// <summary>The first call takes effect at the end of the frame, when the owner has filled in its pictures.</summary>
    public void SetGrayItem(bool isgray)
    {
        if (isInit && Node.Active) Run(DelaySetGray2(isgray));
        else if (isInit) SetGaryItemUptade(isgray);
        else SetGray2(isgray);
    }

    /// <summary>Gathers the pictures again, for a node whose content has changed.</summary>
    public void SetGaryItemUptade(bool isgray)
    {
        isInit = true;
        OnInit();
        SetGray2(isgray);
    }

    /// <summary>Gathers the pictures again and changes only those that are marked as able to turn grey.</summary>
    public void SetGarySprite_shaderUpdata(bool isgray)
    {
        isInit = true;
        OnInit();
        SetGray3(isgray);
    }

    public void OnInit()
    {
        if (!isInit) return;
        m_sprite = Node.Below<Picture>(hidden: true);
        isInit = false;
    }

    public void SetGray2(bool isgray) => WidgetTools.SetSpriteSetGray(isgray, [.. m_sprite]);

    public void SetGray3(bool isgray) => WidgetTools.SetSpriteSetGray(isgray, [.. m_sprite.OfType<UISprite_shader>()]);

    private IEnumerator<Rest> DelaySetGray2(bool isgray)
    {
        yield return Rest.FrameEnd;
        OnInit();
        SetGray2(isgray);
    }
}
