using System.Reflection;
using System.Text.RegularExpressions;
using Lantern.Lua;
using Map = System.Collections.Generic.OrderedDictionary<object, object?>;

namespace Lantern.Game.Tests;

/// <summary>The texts that the player reads, and the numbers by which code and templates ask for them.</summary>
public partial class TextTests : GameTest
{
    /// <summary>Numbers below this are lengths and counts, not texts.</summary>
    private const int FirstNumber = 1000;

    /// <summary>A constant "…Text" is the number of a text, and "…Texts" that of a run of them, counted from 0 or 1.</summary>
    [Fact]
    public void EveryTextNumberThatIsNamedHasItsText()
    {
        var named = NumbersInCode().Concat(NumbersInTemplates()).Where(number => number.Text >= FirstNumber).ToList();
        Assert.Contains(named, number => number.Name.EndsWith(".rulesText"));

        var lost = named.Where(number => !Exists(number.Text) && !(number.Name.EndsWith("Texts") && Exists(number.Text + 1)));
        Assert.Equal("", string.Join(", ", lost.Select(number => $"{number.Name} {number.Text}")));
    }

    /// <summary>
    /// A brace in the wrong place swallows the texts behind it, and of two texts with the same number only the last one counts.
    /// </summary>
    [Fact]
    public void EveryEntryIsAPairOfTextsUnderANumberOfItsOwn()
    {
        using var lua = new LuaState(Content.Text, Content.In);
        var texts = (Map)lua.Run("return require 'language'", "texts")[0]!;
        var wrong =
            texts.Where(text => text is not { Key: double, Value: Map { Count: 2 } pair }
                || !pair.Values.All(side => side is string and not ""));
        Assert.Equal("", string.Join(", ", wrong.Select(text => text.Key)));

        var written = Content.In("scripts/texts")
            .Sum(file => Content.Text($"scripts/texts/{file}")!.Split('\n').Count(line => line.StartsWith("  [")));
        Assert.Equal(written, texts.Count);
    }

    /// <summary>Wherever two texts stand together, the second is English. Only the buttons that change the language are not.</summary>
    [Fact]
    public void NoEnglishTextIsChinese()
    {
        using var lua = new LuaState(Content.Text, Content.In);
        var rows = ((Map)lua.Run("return require 'language'", "texts")[0]!).Values.Select(pair => (string)((Map)pair!).Values.Last()!);
        var templates = Content.Paths.Where(path => path.EndsWith(".xml")).SelectMany(path => EnglishTwin().Matches(Content.Text(path)!));
        var code = Directory.EnumerateFiles(Path.Combine(Content.Locate(), "../src/Game"), "*.cs", SearchOption.AllDirectories)
            .SelectMany(file => PickedEnglish().Matches(File.ReadAllText(file)));
        var english = rows.Concat(templates.Concat(code).Select(match => match.Groups[1].Value)).ToList();
        Assert.InRange(english.Count, 3000, int.MaxValue);
        Assert.Equal(["中", "中", "中文"], english.Where(text => Chinese().IsMatch(text)).Order());
    }

    /// <summary>The page that looks for a rival shows them as they stand.</summary>
    [Fact]
    public void NoTipOfTheArenaHasAGapToFill() =>
        Assert.DoesNotContain(Enumerable.Range(10100, 29).TakeWhile(Exists), tip => this.GetText(tip).Contains('{'));

    [Fact]
    public void TheTestsDrummerKnowsWhatTheLanternsAskFor()
    {
        var bubbles = Content.Text("scripts/tables/bubbles.lua")!;
        Assert.All(Drummer.Words.Keys, word => Assert.Contains(word, bubbles));
    }

    private static bool Exists(int text) => ConfigManager.Instance.GetLanguageDBNodeByID(text) != null;

    private static IEnumerable<(string Name, int Text)> NumbersInCode()
    {
        const BindingFlags any = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        return
            from type in typeof(ConfigManager).Assembly.GetTypes()
            from field in type.GetFields(any)
            where field.Name.Contains("Text") && (field.IsLiteral || field.FieldType == typeof(int[]))
            from number in field.GetValue(null) switch { int one => [one], int[] several => several, _ => Array.Empty<int>() }
            select ($"{type.Name}.{field.Name}", number);
    }

    private static IEnumerable<(string Name, int Text)> NumbersInTemplates() =>
        from template in Content.Paths
        where template.EndsWith(".xml")
        from Match number in TextAttribute().Matches(Content.Text(template)!)
        select ($"{template}.{number.Groups[1].Value}", int.Parse(number.Groups[2].Value));

    [GeneratedRegex("""\.en="([^"]*)""")]
    private static partial Regex EnglishTwin();

    [GeneratedRegex("""Pick\(\s*\$?"[^"]*",\s*\$?"([^"]*)""")]
    private static partial Regex PickedEnglish();

    [GeneratedRegex(@"\p{IsCJKUnifiedIdeographs}")]
    private static partial Regex Chinese();

    [GeneratedRegex("""(\w+Text)="(\d+)""")]
    private static partial Regex TextAttribute();
}
