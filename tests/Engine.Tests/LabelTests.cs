using System.Numerics;

namespace Lantern.Engine.Tests;

public class LabelTests : PaintedStage
{
    [Theory]
    [InlineData("[ff0000]a[-]b[-][-]", "ab")]
    [InlineData("[b]a[i]b[/b]c[-][/i][/u]", "abc")]
    [InlineData("[url=x]a[/url][sup]2", "a2")]
    [InlineData("[Lv.3] [] [[b] [12345]", "[Lv.3] [] [ [12345]")]
    [InlineData("a[", "a[")]
    public void TagsVanishAndOtherBracketsStay(string text, string plain) => Assert.Equal(plain, Label.Plain(text));

    [Theory]
    [InlineData("one two three", "one two ", "one two |three")]
    [InlineData("灯影灯影灯", "灯影灯", "灯影灯|影灯")]
    [InlineData("灯影灯。影", "灯影灯", "灯影|灯。影")]
    [InlineData("灯影，灯影灯影", "灯影灯影灯影", "灯影，|灯影灯影")]
    [InlineData("灯影。灯影，灯影灯", "灯影灯影灯影", "灯影。|灯影，灯影灯")]
    [InlineData("灯影灯，影灯影灯影灯影。", "灯影灯影灯影灯", "灯影灯，影灯影|灯影灯影。")]
    [InlineData("mmmmm", "mm", "mm|mm|m")]
    [InlineData("attack -20%", "attack -", "attack |-20%")]
    [InlineData("Soldier Cut-Out", "Soldier Cut-", "Soldier |Cut-Out")]
    [InlineData("a\n\nb", "wide enough", "a\n|\n|b")]
    public void LinesBreakWhereAReaderExpects(string text, string asWideAs, string lines)
    {
        var label = Make("<label/>").Get<Label>()!;
        label.Text = asWideAs;
        (label.Wrap, label.Text) = (label.TextWidth, text);
        var found = label.Layout.Letters.GroupBy(letter => letter.Line)
            .Select(line => string.Concat(line.Select(letter => (char)letter.Code)));
        Assert.Equal(lines, string.Join('|', found));
        Assert.Equal(lines.Split('|').Length * 17 * 1.2f, label.TextHeight, 0.01f);
    }

    [Fact]
    public void ATextIsMeasuredAtOnce_AndShrinksIntoAGivenWidth()
    {
        var label = Make("""<label font="20" text="word"/>""").Get<Label>()!;
        var one = label.TextWidth;
        label.Text = "[00ff00]word[-]word";
        Assert.Equal(2 * one, label.Width, 0.01f);
        Assert.Equal(2 * one, label.Node.Copy().Get<Label>()!.Width, 0.01f);
        label.Width = 1.5f * one;
        Assert.InRange(label.TextWidth, 1.3f * one, 1.5f * one);
        (label.Width, label.Markup) = (0, false);
        Assert.True(label.TextWidth > 3 * one);

        (label.Width, label.Markup, label.Text) = (one, true, $"[00ff00]{new string('影', 24)}[-]");
        Assert.InRange(label.TextWidth, 0.8f * one, one);
        Assert.Equal('…', label.Layout.Letters[^1].Code);
    }

    [Theory]
    [InlineData("Nobody… knows", true)]
    [InlineData("…All right", true)]
    [InlineData("他说“……好吧”", false)]
    [InlineData("灯灭了……", false)]
    public void DotsStandLowBesideLatinLetters(string text, bool low)
    {
        var letters = Make($"""<label text="{text}"/>""").Get<Label>()!.Layout.Letters;
        var line = letters.Find(letter => letter.Code != '…').Base;
        Assert.All(letters.Where(letter => letter.Code == '…'), dots => Assert.Equal(low, dots.Base > line));
    }

    [Theory]
    [InlineData("*.lua")]
    [InlineData("*.xml")]
    [InlineData("*.svg")]
    public void TheGamesFontHasEverySignOfItsTexts(string files)
    {
        var signs = Directory.EnumerateFiles(Content.Locate(), files, SearchOption.AllDirectories)
            .SelectMany(file => System.IO.File.ReadAllText(file).EnumerateRunes().Select(sign => sign.Value)).Where(sign => sign > ' ');
        var missing = signs.Distinct().Where(sign => Fonts.Glyph(sign, bold: false).Id == 0 || Fonts.Glyph(sign, bold: true).Id == 0);
        Assert.Equal("", string.Concat(missing.Select(char.ConvertFromUtf32)));     // tools/Fonts/cut.py adds missing characters
    }

    [Fact]
    public void MarkupColoursItsLetters_AndLinksAreFound()
    {
        var label = Make("""
            <label font="100" color="00FF00" text="[FF0000]█[-][url=shop]█[/url]"
                   outline="Outline" outlineColor="0000FF" outlineDistance="30"/>
            """);
        var half = (int)label.Get<Label>()!.TextWidth / 2;
        Assert.Equal("FF0000 00FF00 0000FF", Seen((-half / 2, 0), (half / 2, 0), (half + 15, 0)));
        Assert.Equal("shop", label.Get<Label>()!.LinkAt(new Vector3(half / 2, 0, 0)));
        Assert.Null(label.Get<Label>()!.LinkAt(new Vector3(-half / 2, 0, 0)));
    }

    [Fact]
    public void TheEnglishTwinStandsByOnlyWithItsOwnChinese()
    {
        var label = Make("""<label text="背包" text.en="Bag" both="Below"/>""").Get<Label>()!;
        Assert.Equal((5, 2), (label.Layout.Letters.Count, label.Layout.Lines));
        Content.English = true;
        Assert.Equal((3, 1), (label.Layout.Letters.Count, label.Layout.Lines));
        Content.English = false;
        label.Text = "邮件";
        Assert.Equal(2, label.Layout.Letters.Count);
    }

    [Fact]
    public void ATypewriterRevealsEachNewTextInPlace()
    {
        var node = Make("""<label font="100" text="██"><Typewriter perSecond="2"/></label>""");
        Stage.Play(0.7f);
        Assert.Equal($"FFFFFF {Night}", Seen((-20, 0), (20, 0)));
        Stage.Play(0.5f);
        Assert.True(node.Get<Typewriter>()!.Done);
        node.Get<Label>()!.Text = "new";
        Assert.False(node.Get<Typewriter>()!.Done);
    }

    [Fact]
    public void LabelsOfARowShrinkTogether()
    {
        var row = Make("""
            <grid cell="90 0"><EvenLabels/>
              <label text="Bag" font="20" width="80"/><label text="Nightmare Road" font="20" width="80"/>
              <label text="Aside" font="30" width="80"/>
            </grid>
            """);
        Stage.Frame();
        var labels = row.Below<Label>();
        Assert.Equal(labels[1].TextHeight, labels[0].TextHeight);
        labels[1].Text = "Road";
        Stage.Frame();
        Stage.Frame();
        Assert.True(labels[0].TextHeight > 20 && labels[2].TextHeight > labels[0].TextHeight);
    }
}
