using Lantern.Bench;

switch (args)
{
    case ["sprites"]: return Benchmarks.Sprites() ? 0 : 1;
    case ["battle"]: return Benchmarks.Battle() ? 0 : 1;
    case ["start"]: return Benchmarks.Start() ? 0 : 1;
    case ["still"]: return Benchmarks.Still() ? 0 : 1;
    case [Benchmarks.FirstPictureCommand]:
        Benchmarks.FirstPicture();
        return 0;
    default:
        Console.Error.WriteLine("""
            tools/Bench/run sprites   frames a second with 500 moving pictures of 64 pixels and 100 labels
            tools/Bench/run battle    frames a second of the demonstration: five layers, twelve puppets, drums, a window
            tools/Bench/run start     seconds from the start of the program to the demonstration's first picture
            tools/Bench/run still     bytes allocated in a frame in which nothing changes
            """);
        return 2;
}
