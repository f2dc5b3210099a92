namespace Lantern.Game.Features.Home;

/// <summary>A prop that shakes when tapped. One with a word is grey until that word has been read aloud.</summary>
public class HomeProp : HomePiece
{
    private const int PromptDepth = 90;
    private const float ShakeSeconds = 0.5f, ShakeAngle = 4, PaintSeconds = 4;

    /// <summary>The prop's English name, to be read aloud; empty for a prop without one.</summary>
    public string word = "";

    /// <summary>A broken prop only shows its damage, until it is mended.</summary>
    public bool isBroken;

    /// <summary>The piece of furniture together with which it is mended; empty if it is mended by itself.</summary>
    public string mendedWith = "";

    /// <summary>The look whose outline takes the taps, whichever one shows: a lit lamp's picture includes the light around it.</summary>
    public string body = "";

    private string _look = "";

    public bool IsGrey { get; private set; }

    /// <summary>Asks the player to read a text, and calls back on a pass.</summary>
    /// <param name="voice">The name of its recording, if that is not the text itself.</param>
    public static TipsTeacher Read(string text, Action passed, string? voice = null)
    {
        var prompt = TipsTeacher.Open(text, voice ?? text, PromptDepth);
        prompt.Record(text, passed);
        return prompt;
    }

    /// <summary>Shows another picture of the home's pack, in grey if the prop is.</summary>
    public void Show(string look)
    {
        var (picture, box) = (Node.Get<Picture>()!, Node.Need<Box>());
        var shown = (isBroken ? look.Split('_')[0] + "_broken" : look) + (IsGrey ? "-plain" : "");
        _look = look;
        Take(body == "" ? shown : body);
        var bounds = picture.Bounds;
        (box.Size, box.Centre) = (new(bounds.Width, bounds.Height, 0), new(bounds.X, bounds.Y, 0));
        if (body != "") Take(shown);

        void Take(string name)
        {
            picture.Name = name;
            picture.NativeSize();
        }
    }

    /// <summary>Becomes another piece of the same kind, whole or broken. Its colour stays.</summary>
    public void Change(string look, bool broken)
    {
        isBroken = broken;
        Show(look);
    }

    /// <summary>Opens or shuts a piece that has a look for both; answers whether it is open now.</summary>
    public bool Open(string shut = "")
    {
        var piece = _look.Replace("_open", "").Replace("_close", "");
        return Flip(piece + shut, piece + "_open");
    }

    /// <summary>Changes between two pictures; answers whether the second now shows.</summary>
    public bool Flip(string first, string second)
    {
        Show(_look == first ? second : first);
        return _look == second;
    }

    public void Shake() => Node.Change(0, 1, ShakeSeconds, done =>
        Node.Angles = new Vector3(0, 0, ShakeAngle * (1 - done) * MathF.Sin(done * 3 * MathF.Tau)));

    /// <summary>Gives the prop its colour or takes it away. If that is celebrated, it shakes once the word's prompt is gone.</summary>
    public void Paint(bool isGrey, bool celebrates)
    {
        IsGrey = isGrey;
        if (_look != "") Show(_look);
        if (!celebrates) return;
        if (ResourcesManager.Load("MouseLongPress@01") is { } brush)
        {
            brush.Put(Node);
            brush.Position = Node.Need<Box>().Centre;
        }
        Later(Shake, 1);
        PlotControl.Hush(PaintSeconds);
    }

    [Op]
    public void OnClick()
    {
        if (TipsModule.isLockPanel) return;
        Shake();
        if (isBroken)
        {
            RoleManager.Request(AppEvents.CS_GetItem, mendedWith == "" ? Node.Name : mendedWith);
            return;
        }
        if (IsGrey)
        {
            AppConfig.Instance.GetEnglishLangugeSet(Node, PromptDepth);
            AppConfig.Instance.tips?.Get<TipsTeacher>()?.verdict.Text =
                DisplayLanguage.Pick($"{Vocabulary.MeaningOf(word)}：念对了，它就有颜色", "Read its name to colour it in");
        }
        else
        {
            MyDebug.Log("点击" + Node.Name);
            DispatchMethod.dispatchEvent(HomeEvents.CC_Get_Indoor_GameObject, Node);
        }
    }

    protected override void OnMade()
    {
        _look = Node.Get<Picture>()!.Name;
        if (word != "") Node.Add<EnglishLangugeSet>().value = Node.Get<EnglishLangugeSet>()!.audio = word;
    }

    protected override void OnShown() => Show(_look);
}
