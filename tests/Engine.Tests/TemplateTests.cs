using System.Numerics;

namespace Lantern.Engine.Tests;

public class TemplateTests : SmallStage
{
    public class Step
    {
        public float share;
    }

    public class Sheet : Component
    {
        [Bound] public Label m_Title = null!;
        [Bound] public List<Node> m_Rows = [];
        public List<Step> steps = [];
        public int count;
        public readonly List<int> Chosen = [];

        [Op] public void OnTab(int tab) => Chosen.Add(tab);
    }

    public class Fussy : Component
    {
        public Node? Other { get => null; set => throw new InvalidOperationException("not that one"); }
    }

    private const string Frame = """
        <node>
          <label bind="{label}" text="{title}" at="0 {top=270}"/>
          <node name="close" touch="40 40" click="{close}"/>
          <node name="inner"><slot/></node>
        </node>
        """;

    private const string Screen = """
        <node>
          <Sheet count="3"><steps share="0.25"/><steps share="0.75"/></Sheet>
          <use template="Frame@1" name="frame" label="m_Title" title="邮件" title.en="Mail" close="OnTab:2" scale="2">
            <node bind="m_Rows" times="3"/>
          </use>
        </node>
        """;

    public TemplateTests() => Template("Frame@1", Frame);

    [Fact]
    public void UseFillsHolesSlotAndRootAndBindsOutwards()
    {
        var root = Make(Screen);
        var sheet = root.Get<Sheet>()!;
        Assert.Equal("T@1(Clone)", root.Name);
        Assert.Equal(("邮件", 270f), (sheet.m_Title.Text, sheet.m_Title.Node.Position.Y));
        Assert.Equal(root.Find("frame/inner")!.Children, sheet.m_Rows);
        Assert.Equal(new Vector3(2), root.Find("frame")!.Scale);
        Assert.Equal([0.25f, 0.75f], sheet.steps.Select(step => step.share));
        root.Find("frame/close")!.Send("OnClick");
        Assert.Equal([2], sheet.Chosen);
    }

    [Fact]
    public void TheLanguageSwitchesOpenLabelsButNotThoseThatCodeHasSet()
    {
        var (plain, set) = (Make(Screen).Get<Sheet>()!, Make(Screen).Get<Sheet>()!);
        set.m_Title.Text = "42";
        Content.English = true;
        Assert.Equal(("Mail", "42"), (plain.m_Title.Text, set.m_Title.Text));
    }

    [Fact]
    public void ACopyPointsIntoItselfAndTakesNoHandlersOfCode()
    {
        var source = Make(Screen).Get<Sheet>()!;
        (source.count, source.m_Title.Text) = (7, "live");
        source.Node.Search("close")!.Get<Button>()!.Clicks.Add(_ => Assert.Fail("a handler of the source ran"));

        var copy = source.Node.Copy().Get<Sheet>()!;
        copy.Node.Search("close")!.Send("OnClick");
        copy.steps[0].share = 1;
        Assert.Equal((7, "live"), (copy.count, copy.m_Title.Text));
        Assert.All(copy.m_Rows.Append(copy.m_Title.Node), node => Assert.True(node.IsWithin(copy.Node)));
        Assert.Equal([2], copy.Chosen);
        Assert.Empty(source.Chosen);
        Assert.Equal(0.25f, source.steps[0].share);
    }

    [Theory]
    [InlineData("<node><Sheet/>\n<label bind=\"m_Titel\"/></node>", "T@1.xml(3): Sheet has no field \"m_Titel\" (m_Title?)")]
    [InlineData("<node><Sheet/></node>", "T@1.xml(2): nothing is bound to Sheet.m_Title")]
    [InlineData("<node><Sheet/><node bind=\"m_Title\"/></node>", "T@1.xml(2): \"m_Title\" needs a Label")]
    [InlineData("<node><Sheet/><label bind=\"m_Title\" click=\"OnTap\"/></node>",
        "T@1.xml(2): no class here has the [Op] \"OnTap\" (OnTab?)")]
    [InlineData("<node><Sheeet/></node>", "T@1.xml(2): there is no class \"Sheeet\" (Sheet?)")]
    [InlineData("<node><Sheet count=\"many\"/></node>", "T@1.xml(2): count: \"many\" is no Int32")]
    [InlineData("<lable/>", "T@1.xml(2): there is no element \"lable\" (label?)")]
    [InlineData("<picture art=\"no/such\"/>", "T@1.xml(2): there is no picture \"no/such\"")]
    [InlineData("<use template=\"T@1\"/>", "T@1.xml(2): \"T@1\" uses itself")]
    [InlineData("<puppet><motion name=\"m\" length=\"1\"><turn keys=\"1:0 0:5\"/></motion></puppet>",
        "T@1.xml(2): keys: the keys are not in order")]
    [InlineData("<include template='Frame@1'/>", "T@1.xml(2): <include> cannot be the root")]
    [InlineData("<node name='a'>\n<Fussy other='a'/>\n<node/></node>", "T@1.xml(3): not that one")]
    [InlineData("<node><Tree source='Nowhere'/></node>", "T@1.xml(2): there is no tree \"Nowhere\"")]
    [InlineData("<node at='NaN 0'/>", "T@1.xml(2): at: \"NaN\" is no number")]
    [InlineData("<node><node times='2000000000'/></node>", "T@1.xml(2): times is at most")]
    [InlineData("<puppet><motion name='m' length='1e-9' loop='true'/></puppet>", "T@1.xml(2): a motion needs a length")]
    [InlineData("<puppet><Sheet/><motion name='m' length='1'><call at='0' op='OnTab:x'/></motion></puppet>", "T@1.xml(2): op: ")]
    [InlineData("<node>", "T@1.xml(3): ")]
    public void AFaultIsNamedWithFileAndLineAndTheGameGoesOn(string root, string message)
    {
        Stage.Strict = false;
        Assert.Null(Make(root));
        Assert.StartsWith($"[Error] {message}", Assert.Single(Logged));
        Assert.Empty(Stage.Root.Children);
    }

    [Fact]
    public void ASavedFileIsReadAgainUnlessItIsBroken()
    {
        var file = Path.Combine(Directory.CreateDirectory(Path.Combine(Folder, "templates")).FullName, "Saved@1.xml");
        // It can only be made inside a template that uses it.
        File.WriteAllText(Path.Combine(Folder, "templates", "Piece@1.xml"), "<node><use template='{item}'/></node>");
        var told = new List<string>();
        Content.Changed.Add(told.Add);
        foreach (var text in new[] { "<node tag='one'/>", "<node tag='two'/>", "<node tag=" })
        {
            File.WriteAllText(file, text);
            Content.Reload("Saved@1");
        }
        Assert.Equal("two", Content.Make("Saved@1")!.Tag);
        Assert.Equal(2, told.Count);
    }

    [Theory]
    [InlineData("Styles", "<styles><style name='other'/></styles>")]
    [InlineData("Inner@1", "<node/>")]
    public void ASavedFileThatBreaksItsUsersIsNotTaken(string id, string text)
    {
        void Save(string name, string content)
        {
            SafeFile.Write(Path.Combine(Folder, "templates", $"{name}.xml"), content);
            Content.Reload(name);
        }
        Save("Styles", "<styles><style name='title' font='30'/></styles>");
        Save("Inner@1", "<label/>");
        Save("Outer@1", "<use template='Inner@1' style='title'/>");
        Save(id, text);
        Assert.Single(Logged);
        Assert.Equal(30, Content.Make("Outer@1")!.Get<Label>()!.Size);
    }
}
