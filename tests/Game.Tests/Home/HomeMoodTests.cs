/*
 * Listens to what the companion says at home, through his bubble, the list of sounds and the
 * dialogue voice. The first test changes his sleep on the server and asks for him again, so that
 * the client learns of the change before his words are awaited. The second sets the display
 * language before the role enters, then has him speak directly and watches which clip plays.
 */
using Lantern.Server;

namespace Lantern.Game.Tests;

public class HomeMoodTests : PlayThrough
{
    /// <summary>
    /// Null while he is not speaking, so words left in the bubble from an earlier remark do not
    /// count.
    /// </summary>
    private static string? Said => CompanionFigure.Current is { IsSpeaking: true } companion ? companion.words.Text : null;

    [Fact]
    public void HeTalksInHisSleepAndTriesASentenceInEnglish()
    {
        GrownRoleInTheWorld(8);
        TapWhenShown("btnHome");
        Settle();
        Play(1);
        Until(IsAlone, seconds: 60);
        OnServer(player => player.State<CompanionState>().IsAsleep = true);
        RoleManager.Request(WorldEvents.CS_Hero_Inited, CompanionVo.UnitId);
        Until(() => Said?.Contains("两个包子") == true, seconds: 20);

        OnServer(player => player.State<CompanionState>().IsAsleep = false);
        RoleManager.Request(WorldEvents.CS_Hero_Inited, CompanionVo.UnitId);
        // IsAlone runs first on each poll and presses Escape when something covers the home, so
        // the wait itself clears the way for his voice.
        Until(() => IsAlone() && Said == "Is anybody home? Nobody is!", seconds: 120);
        Assert.Contains("v-text-260901", Sounds);
        Assert.Empty(Errors);

        // His voice is not heard under a conversation or a gift, so each is closed.
        bool IsAlone()
        {
            if (UIManager.Instance.IsTopBelowGuide(UIBaseType.HomeView)) return true;
            Stage.Press("Escape");
            return false;
        }
    }

    [Fact]
    public void WhatHeSaysAloudStandsInHisBubble()
    {
        const int salt = 62, noTaste = 63;
        Prefs.Set("displayLanguage", (int)AppConfig.LanguageType.English);
        GrownRoleInTheWorld(8);
        TapWhenShown("btnHome");
        Settle();
        Play(1);
        Until(() =>
        {
            if (!UIManager.Instance.IsTopBelowGuide(UIBaseType.HomeView)) Stage.Press("Escape");
            return UIManager.Instance.IsTopBelowGuide(UIBaseType.HomeView);
        });
        var (companion, voice) = (CompanionFigure.Current!, GameMusicSpace.Static_GetAudioSource(MusicSpaceType.dialogAudioClip)!);
        companion.Say(salt);
        Play(0.3f);
        // Said only 0.3 seconds after the first remark, so the voice has to change to the new clip
        // and not finish the old one.
        companion.Say(noTaste);
        Play(0.3f);
        Assert.Equal((true, "v-bubble-63"), (voice.Playing, voice.Clip!.Name));
        companion.Chat();
        // Chat has to cut off the spoken remark at once, as no time is played between the two
        // lines.
        Assert.False(voice.Playing);
    }
}
