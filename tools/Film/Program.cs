/*
 * Records each named scene into the folder given first, or lists the scenes when no name follows.
 */
using Lantern.Film;

if (args is [var folder, _, ..])
{
    foreach (var name in args[1..])
    {
        if (!FilmRun.Scenes.ContainsKey(name)) throw new ArgumentException($"There is no scene \"{name}\".");
        FilmRun.Record(folder, name);
    }
}
else Console.WriteLine($"tools/Film/run NAME...\n\n{string.Join(' ', FilmRun.Scenes.Keys)}");
