/*
 * Checks which clip a text yields on a given channel, how the listen button behaves, and that the
 * recorded voices match the written lines. Spoken clips carry the prefix v-, which keeps them
 * apart from effects of the same name. The last test compares the tools' script with the list of
 * what was rendered, so it depends on the folder next to the content.
 */
using Lantern.Lua;
using Map = System.Collections.Generic.OrderedDictionary<object, object?>;

namespace Lantern.Game.Tests;

/// <summary>What is spoken, and what only has a sound of the same name.</summary>
public class VoiceTests : GameTest
{
    /// <summary>
    /// The channel decides. On the teacher's channel wind is speech, on the click channel it is the
    /// effect. Speech names are in lower case with hyphens, so "Sit down" becomes v-sit-down.
    /// answer_right has no spoken clip, so the teacher's channel yields null.
    /// </summary>
    [Theory]
    [InlineData("wind", MusicSpaceType.teacherAudioClip, "v-wind")]
    [InlineData("wind", MusicSpaceType.questionAudioClip, "v-wind")]
    [InlineData("wind", MusicSpaceType.clickStuffSoundClip, "wind")]
    [InlineData("Sit down", MusicSpaceType.teacherAudioClip, "v-sit-down")]
    [InlineData("11", MusicSpaceType.chatDazeRepeatClip, "v-11")]
    [InlineData("answer_right", MusicSpaceType.questionAudioClip, "answer_right")]
    [InlineData("answer_right", MusicSpaceType.teacherAudioClip, null)]
    [InlineData("", MusicSpaceType.dialogAudioClip, null)]
    public void AWordIsSpokenAndNeverABattlesSound(string line, MusicSpaceType channel, string? clip)
    {
        StartInterface();
        Assert.Equal(clip, GameMusicSpace.Instance!.GetAudioByName(line, channel)?.Name);
        Assert.Equal(clip != null, GameMusicSpace.Static_HasAudioByName(line, channel));
    }

    [Fact]
    public void AButtonToListenShowsWhereThereIsARecordingAndTheMusicStepsBack()
    {
        StartInterface();
        var music = GameMusicSpace.Instance!.Node.Get<KesuSound>()!;
        music.Play(this, "bgm_korea");
        Play(1);
        // The loudness is noted after a second of music and before the voice starts, as the
        // measure for the drop to 70 percent or less.
        var (loud, listen) = (music.mBgSource.Volume, Show("Listen@01").Get<ListenButton>()!);
        Assert.False(listen.Node.Shown);
        listen.Line = "basket";
        Tap(listen.Node);
        Assert.Contains("v-basket", Sounds);
        Play(0.3f);
        Assert.InRange(music.mBgSource.Volume, 0, 0.7f * loud);
        listen.Line = "no such word";
        Assert.False(listen.Node.Shown);
    }

    /// <summary>After a change to a spoken text, its clip must be rendered again: see the README of tools/Voices.</summary>
    [Fact]
    public void EveryClipSaysWhatIsWritten()
    {
        var tools = Path.Combine(Content.Folder, "..", "tools", "Voices");
        using var lua = new LuaState(Content.Text, Content.In);
        var written = (Map)lua.Run(File.ReadAllText(Path.Combine(tools, "lines.lua")), "lines")[0]!;
        // Except leaves the lines that were written but not rendered, so a failure prints exactly
        // those. A line is compared whole, and its first tab-separated field is the clip's name.
        Assert.Equal("", string.Join('\n', written.Values.Cast<string>().Except(File.ReadLines(Path.Combine(tools, "spoken.tsv")))));
        Assert.All(written.Values.Cast<string>(), line => Assert.True(Content.HasSound(line.Split('\t')[0]), line));
    }
}
