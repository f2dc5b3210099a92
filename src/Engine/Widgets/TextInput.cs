using System.Globalization;
using System.Text;

namespace Lantern.Engine;

/// <summary>
/// One line that the player can type into. It shows its text on the child label "text", which it makes if there is none. Return selects it,
/// where no button takes that key, and Tab leads to the next.
/// </summary>
public class TextInput : Component
{
    private const float Margin = 14, BlinkTime = 0.53f;

    private Label? _label;
    private Shape? _caret, _mark;
    private string _text = "";
    private (string Text, int Caret) _composing = ("", 0);
    private int _place;
    private float _typedAt;
    private bool _selected, _all;

    /// <summary>A new text is told to <see cref="Changed"/>, also when code sets it.</summary>
    public string Text
    {
        get => _text;
        set => Change(value ?? "", int.MaxValue);
    }

    /// <summary>Shown, pale, while there is no text.</summary>
    public string Hint
    {
        get;
        set
        {
            field = value;
            ShowText();
        }
    } = "";

    /// <summary>The most characters.</summary>
    public int Limit { get; set; } = 500;

    /// <summary>Shows dots in place of the text.</summary>
    public bool Secret
    {
        get;
        set
        {
            field = value;
            ShowText();
        }
    }

    /// <summary>Each key types its own letter, without an input method. Always so if secret: a list of candidates would show it.</summary>
    public bool Plain
    {
        get => field || Secret;
        set;
    }

    /// <summary>The size of the letters.</summary>
    public float Size { get; set; } = 19;

    public Color TextColor { get; set; } = Color.Parse("3A1526");

    internal bool IsEmpty => _text == "" && !IsComposing;

    private bool IsComposing => _composing.Text != "";

    /// <summary>Its box on the screen, and how far from its left edge the caret stands.</summary>
    internal (Rect Box, float Caret) OnScreen
    {
        get
        {
            var scenery = Stage.Current.Service<Scenery>();
            var box = Node.Get<Widget>()?.Bounds ?? default;
            var corner = scenery.ToScreen(Node, new Vector2(box.Left, box.Bottom));
            return (Rect.Between(corner, scenery.ToScreen(Node, new Vector2(box.Right, box.Top))),
                _caret.Alive() ? scenery.ToScreen(_caret.Node, Vector2.Zero).X - corner.X : 0);
        }
    }

    /// <summary>Nothing covers it.</summary>
    internal bool IsFree => Enabled && Stage.Current.Service<Scenery>().Touch(Stage.Current.ScreenPoint(Node))?.Node == Node;

    public Calls<TextInput> Changed { get; } = new();
    public Calls<TextInput> Submitted { get; } = new();

    [Op]
    public void OnSelect(bool selected)
    {
        EndComposing();
        (_selected, _place, _typedAt, _all) = (selected, _text.Length, Now.Real, false);
        if (Node.Get<Picture>() is { Name: "input" or "input_focus" } picture) picture.Name = selected ? "input_focus" : "input";
        ShowText();
    }

    [Op]
    public void OnKey(string key)
    {
        // Some systems also report keys that are meant for the input method.
        if (!Enabled || IsComposing) return;
        var all = _all;
        // Only these keys change here what is marked. A letter replaces it as it is typed, and keys that switch the input method leave it.
        if (key is "Backspace" or "Delete" or "Left" or "Right" or "Home" or "End" or "Escape" or "Tab" or "Return"
            || (Keys.Control && key is "A" or "V" or "X")) Mark(key == "A");
        switch (key)
        {
            case "Backspace" or "Delete" when all: Change("", 0); break;
            case "V" when Keys.Control && all:
                Change("", 0);
                Type(Device.Clipboard);
                break;
            case "Backspace": Change(_text.Remove(Before, _place - Before), Before); break;
            case "Delete": Change(_text.Remove(_place, After - _place), _place); break;
            case "Left": Change(_text, Before); break;
            case "Right": Change(_text, After); break;
            case "Home": Change(_text, 0); break;
            case "End": Change(_text, _text.Length); break;
            case "V" when Keys.Control: Type(Device.Clipboard); break;
            case "C" when Keys.Control && !Secret: Device.Clipboard = _text; break;
            case "X" when Keys.Control && !Secret && all:
                Device.Clipboard = _text;
                Change("", 0);
                break;
            case "Escape": Pointer.Selected = null; break;
            case "Tab": Stage.Current.Service<Keyboard>().GoOn(this, back: Keys.Shift); break;
            case "Return":
                Pointer.Selected = null;
                Submitted.Tell(this);
                break;
        }
    }

    internal void Type(string typed)
    {
        _composing = ("", 0);
        if (_all) Change("", 0);
        Mark(false);
        if (_place > 0 && typed != "" && Accents.Join($"{_text[_place - 1]}{typed[0]}") is [var accented])
        {
            typed = accented + typed[1..];
            Change(_text.Remove(_place - 1, 1), _place - 1);
        }
        var (letters, lacks) = (Accents.Join(typed).EnumerateRunes(), false);
        typed = string.Concat(letters.Where(letter => !Rune.IsControl(letter) && CanDraw(letter)).Take(Limit + 1));
        var fitting = Shorten(typed, Math.Max(0, Limit - _text.Length));
        Change(_text.Insert(_place, fitting), _place + fitting.Length);
        if (lacks || fitting != typed) Keys.Dropped.Tell(lacks ? 0 : Limit);

        bool CanDraw(Rune letter)
        {
            var can = Fonts.Has(letter.Value);
            lacks |= !can;
            return can;
        }
    }

    /// <summary>Shows what an input method has gathered so far; it is not part of the text yet.</summary>
    /// <param name="caret">How many of its letters stand before the caret; below 0, all.</param>
    internal void Compose(string gathered, int caret = -1)
    {
        var place = caret < 0 ? gathered.Length : gathered.EnumerateRunes().Take(caret).Sum(letter => letter.Utf16SequenceLength);
        (_composing, _typedAt) = ((gathered, place), Now.Real);
        ShowText();
    }

    /// <summary>Takes over as typed what the input method has gathered so far.</summary>
    internal void EndComposing()
    {
        if (!IsComposing) return;
        Type(_composing.Text);
        Stage.Current.Shown?.StopTyping();
    }

    protected override void OnMade()
    {
        _label = (Node.Find("text") ?? new Node("text", Node)).Need<Label>();
        (_label.Size, _label.Markup, _label.Pivot) = (Size, false, Pivot.Left);
        _caret = (_label.Node.Find("caret") ?? new Node("caret", _label.Node)).Need<Shape>();
        var half = Size * 0.6f;
        _caret.Set([new(0, -half, 0), new(0, half, 0), new(1.5f, half, 0), new(1.5f, -half, 0)], [],
            [TextColor, TextColor, TextColor, TextColor]);
        _mark = (_label.Node.Find("mark") ?? new Node("mark", _label.Node)).Need<Shape>();
        ShowText();
    }

    protected override void OnFrame() => _caret!.Enabled = _selected && (Now.Real - _typedAt) % (2 * BlinkTime) < BlinkTime;

    protected override void OnShown() => Stage.Current.Service<Keyboard>().Inputs.Add(this);

    protected override void OnHidden()
    {
        Stage.Current.Service<Keyboard>().Inputs.Remove(this);
        if (Pointer.Selected == Node) Pointer.Selected = null;
        OnSelect(false);
    }

    /// <summary>Marks the whole text, which the next letter then replaces, or nothing.</summary>
    private void Mark(bool all)
    {
        if (_all == (all && _text != "")) return;
        _all = !_all;
        ShowText();
    }

    // What looks like one letter may be several, as in an emoji.
    private int Before => StringInfo.ParseCombiningCharacters(_text[.._place]) is [.., var last] ? last : 0;

    private int After => _place + StringInfo.GetNextTextElementLength(_text, _place);

    private static string Shorten(string text, int most) =>
        text.Length <= most ? text : text[..(most > 0 && char.IsHighSurrogate(text[most - 1]) ? most - 1 : most)];

    private void Change(string text, int place)
    {
        text = Shorten(text, Limit);
        var isNew = text != _text;
        (_text, _place) = (text, Math.Min(place, text.Length));
        if (_label == null) return;
        _typedAt = Now.Real;
        ShowText();
        if (isNew) Changed.Tell(this);
    }

    // A text that is too long loses its start until the caret is in sight, then its end.
    private void ShowText()
    {
        if (!_label.Alive() || !_caret.Alive()) return;
        var box = Node.Get<Widget>()?.Bounds ?? new Rect(0, 0, Camera.ScreenWidth, 0);
        var room = box.Width - 2 * Margin;
        _label.Node.Position = new Vector3(box.Left + Margin, box.Y, 0);

        // What is marked makes way for what is being composed.
        var (composing, composed) = _composing;
        var text = _all && IsComposing ? "" : Secret ? new string('•', _text.Length) : _text;
        var place = _selected ? Math.Min(_place, text.Length) : 0;
        var before = text[..place] + composing[..composed];
        Fill(before.Length, most => before[^most..]);
        _caret.Node.Position = new Vector3(_label.TextWidth, 0, 0);
        _caret.Enabled = _selected;

        var start = _label.Text.Length - composed;
        var all = IsEmpty ? Hint : _label.Text + composing[composed..] + text[place..];
        Fill(all.Length, most => all[..most]);
        if (IsComposing) Shade(WidthOf(start), WidthOf(start + composing.Length), -Size * 0.6f + 1.5f, TextColor);
        else Shade(0, _all ? _label.TextWidth : 0, Size * 0.6f, TextColor with { A = 0.25f });
        _label.Color = IsEmpty ? TextColor with { A = 0.65f } : TextColor;

        void Shade(float left, float right, float top, Color color)
        {
            var bottom = -Size * 0.6f;
            _mark?.Set([new(left, bottom, 0), new(left, top, 0), new(right, top, 0), new(right, bottom, 0)], [],
                [color, color, color, color]);
        }

        float WidthOf(int letters)
        {
            var whole = _label!.Text;
            _label.Text = whole[..Math.Clamp(letters, 0, whole.Length)];
            var width = _label.TextWidth;
            _label.Text = whole;
            return width;
        }

        // Shows the most letters that have room.
        void Fill(int letters, Func<int, string> part)
        {
            var (fit, tooMany) = (0, letters + 1);
            for (var most = letters; tooMany - fit > 1; most = (fit + tooMany) / 2)
            {
                _label!.Text = part(most);
                if (_label.TextWidth <= room) fit = most;
                else tooMany = most;
            }
            _label!.Text = part(fit);
        }
    }
}
