/*
 * Builds the coloured help lines for the drum commands. The public methods pick a Command and a
 * count of beats played, and Command.Line writes the title and gives each beat its colour tag.
 * GetShowTikoZum joins two such lines and then adjusts their spacing by text replacement, so it
 * depends on the exact tags and gaps that Line writes. The two tables at the top hold finished
 * lines and do not pass through Line.
 */
namespace Lantern.Game.Legacy;

/// <summary>
/// Help lines that show a command as its four beats, coloured as far as the player has got.
/// The variants: 0 English and 1 Chinese with the keyboard's letters, 2 English and 3 Chinese with the drums' words.
/// </summary>
public static class ShowText
{
    // A beat still to play has the light tone of its drum.
    private const string Tiko = "8fd0ff", Zum = "ffb07a", Bon = "ffe49a", Green = "00ff00", Wrong = "ff0000";
    /// <summary>
    /// Wide parts the beats when they are letters, and GetShowTikoZum searches for it; Between
    /// parts two commands on one line.
    /// </summary>
    private const string Wide = "    ", Between = "       ";

    /// <summary>
    /// Row 0 has letters and row 1 words; the column, 0 to 4, is how many beats are coloured from
    /// the left.
    /// </summary>
    public static readonly string[,] showTikoText =
    {
        { "D     E     E     F", "[fc0505]D[-]   E   E  F", "[fc0505]D   E[-]   E  F", "[fc0505]D   E   E[-]  F", "[fc0505]D   E   E  F" },
        {
            "TIKO   TIKO   TIKO   ZUM", "[fc0505]TIKO[-]   TIKO   TIKO  ZUM", "[fc0505]TIKO   TIKO[-]   TIKO  ZUM",
            "[fc0505]TIKO   TIKO   TIKO[-]  ZUM", "[fc0505]TIKO   TIKO   TIKO  ZUM",
        },
    };

    public static readonly string[,] showZumText =
    {
        {
            "D   E   E   F", "[0533fc]D[-]   E   E   F", "[0533fc]D   E[-]   E   F", "[0533fc]D   E   E[-]   F",
            "[0533fc]D   E   E   [0533fc]F",
        },
        {
            "ZUM   ZUM   TIKO   ZUM", "[0533fc]ZUM[-]   ZUM   TIKO   ZUM", "[0533fc]ZUM   ZUM[-]   TIKO   ZUM",
            "[0533fc]ZUM   ZUM   TIKO[-]   ZUM", "[0533fc]ZUM   ZUM   TIKO   [0533fc]ZUM",
        },
    };

    private static readonly Command March = new("MARCH", "前进", "D D D E", "TIKO TIKO TIKO ZUM", [Tiko, Tiko, Tiko, Zum]);
    private static readonly Command Attack = new("ATTACK", "攻击", "e e d e", "ZUM ZUM TIKO ZUM", [Zum, Zum, Tiko, Zum]);
    /// <summary>
    /// Keeps the words and colours of March, so variants 2 and 3 differ from it only in the title.
    /// March must be initialised first.
    /// </summary>
    private static readonly Command Heal = March with { English = "ADD HP", Chinese = "回血", Letters = "D E E F" };
    private static readonly Command Ultimate = new("大招", "大招", "F F D E", "BON BON TIKO ZUM", [Bon, Bon, Tiko, Zum]);
    /// <summary>
    /// Indexed by factor, 0 to 5; factors 3 and 4 both show three beats as played.
    /// </summary>
    private static readonly int[] UltimateBeatsPlayed = [0, 1, 2, 3, 3, 4];

    public static string GetHpShowstring(int Language, int Indext) => Indext == 0 ? "buildItem" : "bossblood";
    public static string GetHpShowText(int Language, int Indext) => Indext == 0 ? "buildtip1" : $"{Indext}boss0";
    public static string GetShowTikoText(int Language, int Indext) => March.Line(Language, Indext);
    public static string GetShowZumText(int Language, int Indext) => Attack.Line(Language, Indext);
    public static string GetShowReTikoText(int Language, int Indext) => Heal.Line(Language, Indext);
    /// <summary>
    /// Doubling index gives variant 0 or 2, so 0 shows letters and 1 shows words.
    /// </summary>
    public static string GetDragonRightText(int index, int factor) => Ultimate.Line(2 * index, UltimateBeatsPlayed[factor]);

    public static string GetDragonErrorText(int index, int factor) => (index, factor) == (0, 0)
        ? "[ffffff]大招 :[-] [efb300]d.[-] [efb300]f.[-] [efb300]e.[-] [efb300]e.[-] [efb300]c.[-]"
        : Ultimate.Line(2 * index, UltimateBeatsPlayed[factor], Wrong);

    /// <summary>Row 0 shows the march, row 1 march and attack, row 2 healing and attack.</summary>
    public static string GetShowTikoZum(int Language, int Indext)
    {
        // Healing borrows the march's letters here, so its beats look the same as the march's and
        // only the title differs. No beat counts as played, which keeps the light tones that the
        // replacement below looks for.
        var first = (Indext == 2 ? Heal with { Letters = March.Letters } : March).Line(Language, 0);
        var attack = Attack.Line(Language, 0);

        // With letters these lines are spaced in a way of their own.
        if (Language == 0) first = first.Replace($"{Wide}[{Zum}]", $"   [{Zum}]");
        // Puts a space inside each tag, before the letter; this matches only capitals followed by
        // the dot that Line adds.
        if (Language == 1) first = first.Replace("]D.", "] D.").Replace("]E.", "] E.");
        if ((Language, Indext) == (0, 1)) attack = attack.Replace(":[-] ", ":[-]   ");
        return Indext == 0 ? first : first + Between + attack;
    }

    private sealed record Command(string English, string Chinese, string Letters, string Words, string[] Colours)
    {
        /// <summary>
        /// Colours the first played beats, and the rest by their drum: March.Line(0, 2) has two
        /// green D, then D in Tiko and E in Zum. Colours needs an entry for each beat not yet
        /// played.
        /// </summary>
        public string Line(int variant, int played, string playedColour = Green)
        {
            var beats = (variant < 2 ? Letters : Words).Split(' ')
                .Select((beat, place) => $"[{(place < played ? playedColour : Colours[place])}]{beat}.[-]");
            return $"[ffffff]{(variant % 2 == 0 ? English : Chinese)} :[-] {string.Join(variant < 2 ? Wide : " ", beats)}";
        }
    }
}
