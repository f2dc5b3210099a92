namespace Lantern.Game.Rhythm;

/// <summary>The music of screens; the payload of "BGM_UI".</summary>
public enum BGMType { UIBgm, LoginAnimBgm, LoginBgm, OpenStory, LevelSelect }
