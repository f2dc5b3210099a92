/*
 * Numbers the screen sounds by their place in KesuSound.soundUI, where MusicPlay looks them up, so
 * the order of that array and these values must change together.
 */
namespace Lantern.Game.Rhythm;

/// <summary>The sounds of screens; the payload of "SOUND_UI".</summary>
public enum UISoundType
{
    /// <summary>
    /// Default lies below the array and is silent.
    /// </summary>
    Default = -1, Back = 0, Deficiency = 1, Delete = 2, EntarExtracat = 3, EnterArena = 4, EnterEctype = 5, EnterLabyrinth = 6,
    EnterStore = 7, Obtain = 8, OnClick = 9, OpenMail = 10, PutOn = 11, SignIn = 12, Undress = 13, Use = 14, Advanced = 15,
    Beset = 16, Compose = 17, Gethero = 18, Onload = 19, Polish = 20, Promote = 21, Remove = 22, Set = 23, Strengthen = 24,
    StrengthenUpgrade = 25, StrengthenWon = 26, Sweep = 27, Synthesis = 28, Unload = 29, Upgrade = 30, Victory = 31, Wear = 32,
    Won = 33, Altat = 34, Expedition = 35, Five = 36, Guild = 37,
}
