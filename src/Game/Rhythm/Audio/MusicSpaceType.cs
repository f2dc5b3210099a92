/*
 * Numbers the audio channels, so that callers such as Volumes.Set can tell GameMusicSpace which
 * one they mean.
 */
namespace Lantern.Game.Rhythm;

/// <summary>The channels of the audio service.</summary>
public enum MusicSpaceType
{
    /// <summary>
    /// Values are written out, so a new member shifts no other wherever it is inserted; 0 to 33 are
    /// taken.
    /// </summary>
    Default = 0, dialog = 1, dialogbgm = 2, feedback = 3, newLevelBgm = 4, LeftBntClip = 5, RightBntClip = 6, FeverBGM = 7,
    EnterFeverClip = 8, ExitFeverClip = 9, BattleStroyAudio = 10, LaMuDialogue = 11, FourthInputoverlay = 12, GoTapTap = 13,
    ZhanGuo = 14, JieZou = 15, jieZouFever = 16, pageTurningSoundClip = 17, clickStuffSoundClip = 18,
    getItemQualitySoundClip = 19, guestSoundClip = 20, dialogAudioClip = 21, chatDazeRepeatClip = 22, plotSoundClip = 23,
    plotBGMClip = 24, searchResultPlotClip = 25, guideAudioClip = 26, teacherAudioClip = 27, weatherSoundClip = 28,
    weatherEffectSoundClip = 29, questionAudioClip = 30, itemAudioClip = 31, plotExploreBGMClip = 32, commonTipsAudioClip = 33,
}
