namespace Lantern.Game.Features.Home;

/// <summary>A prop that shakes when tapped. One with a word is grey until that word has been read aloud.</summary>
public class HomeProp : HomePiece
{
    private const int PromptDepth = 90;
    private const float ShakeSeconds = 0.5f, ShakeAngle = 4;

    /// <summary>Its English name, and the same in Chinese.</summary>
    public string word = "", meaning = "";

    private string _look = "";
    private bool _isGrey;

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
        picture.Name = (_look = look) + (_isGrey ? "-plain" : "");
        picture.NativeSize();
        var bounds = picture.Bounds;
        (box.Size, box.Centre) = (new(bounds.Width, bounds.Height, 0), new(bounds.X, bounds.Y, 0));
    }

    /// <summary>Changes between two pictures; answers whether the second now shows.</summary>
    public bool Flip(string first, string second)
    {
        Show(_look == first ? second : first);
        return _look == second;
    }

    public void Shake() => Node.Change(0, 1, ShakeSeconds, done =>
        Node.Angles = new Vector3(0, 0, ShakeAngle * (1 - done) * MathF.Sin(done * 3 * MathF.Tau)));

    [Op]
    public void OnClick()
    {
        Shake();
        if (_isGrey) Read(word, Colour).verdict.Text = DisplayLanguage.Pick($"{meaning}：念对了，它就有颜色", "Read its name to colour it in");
        else DispatchMethod.dispatchEvent(HomeEvents.CC_Get_Indoor_GameObject, Node);
    }

    protected override void OnMade() => _look = Node.Get<Picture>()!.Name;

    protected override void OnShown() => Follow(HomeEvents.CC_Hero_State, () =>
    {
        _isGrey = word != "" && !Companion.IsColoured(Node.Name);
        Show(_look);
    });

    private void Colour()
    {
        if (!this.Alive()) return;
        RoleManager.Request(AppEvents.CS_GetItem, Node.Name);
        Later(Shake, 1);
        Sound("sound_colour3");
    }
}
