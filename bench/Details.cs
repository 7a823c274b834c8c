namespace Brindlecourt.Bench;

/// <summary>What lies behind a figure, to find its cause.</summary>
internal static class Details
{
    public const string Option = "--details";

    public static void Write(string text)
    {
        if (Environment.GetCommandLineArgs().Contains(Option))
        {
            Console.Error.WriteLine($"  {text}");
        }
    }
}
