namespace Brindlecourt.Players;

internal static class Journey
{
    // TODO: the road beyond the choice of the language.
    public static int Run(Options options)
    {
        using var session = new Session(options.Take("seed", 1), new DateTimeOffset(2027, 1, 4, 9, 0, 0, TimeSpan.Zero));
        options.RefuseTheRest();
        session.Wait(3);
        session.Tap(Sight.Find("ButtonEn") ?? throw new PlayerFailure("No language can be chosen."));
        session.Wait(1);
        Console.WriteLine(session.Describe());
        session.CloseAndStart(TimeSpan.FromHours(1));
        session.Wait(3);
        Console.WriteLine(session.Describe());
        return 1;
    }
}
