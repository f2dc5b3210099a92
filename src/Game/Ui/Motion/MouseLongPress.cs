namespace Lantern.Game.Ui;

/// <summary>The brush that shows while the player holds a prop to colour it in. Its animation calls the three [Op] methods.</summary>
public class MouseLongPress : Component
{
    private const float SoundDelay = 0.15f;

    [Bound] public Picture thisSprite = null!;

    [Op] public void NextAnimation() => thisSprite.Name = "鼠标-长按上色-金色";
    [Op] public void OnDestory() => GameMusicSpace.Static_StopAudioByType(MusicSpaceType.Default);

    [Op]
    public void OnCloseThisAnimation()
    {
        PlayColourSound(3);
        Node.Destroy();
    }

    protected override void OnFirst() => Later(() => PlayColourSound(Chance.Int(1, 3)), SoundDelay);

    private static void PlayColourSound(int number) =>
        GameMusicSpace.Static_PlayAudioByName("sound_colour" + number, MusicSpaceType.Default);
}
