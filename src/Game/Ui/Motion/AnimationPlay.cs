namespace Lantern.Game.Ui;

/// <summary>Shows the pictures "name_01", "name_02", … of a pack one after the other.</summary>
public class AnimationPlay : Component
{
    protected const float FrameSeconds = 1 / 60f;

    public string atlas = "", preStr = "";
    public int count = 1;
    public int index = 1;                           // the next picture
    public bool isLoop, autoPlay;
    public float rateSecond = FrameSeconds;

    protected Picture _sprite => Node.Need<Picture>();

    public void play(bool isLoop)
    {
        this.isLoop = isLoop;
        addEvent();
    }

    public void addEvent()
    {
        removeEvent();
        var pace = rateSecond > 0 ? rateSecond : FrameSeconds;
        Later(loop, pace, pace);
        loop();
    }

    public void removeEvent() => Cancel(loop);

    public void dispose() => removeEvent();

    public void loop()
    {
        if (index > count && isLoop) index = 1;
        if (index > count) removeEvent();
        else updateSprite($"{preStr}_{index++:00}");
    }

    protected virtual void updateSprite(string name)
    {
        (_sprite.Pack, _sprite.Name) = (atlas, name);
        _sprite.NativeSize();
    }

    protected override void OnFirst()
    {
        if (autoPlay) addEvent();
    }
}
