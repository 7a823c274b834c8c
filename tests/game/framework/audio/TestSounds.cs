namespace Brindlecourt.Tests;

/// <summary>A player's volumes, and sounds that last as many seconds as their names say: "SE/2" two, "BGM/Title" one.</summary>
internal sealed class TestSounds : IDisposable
{
    private readonly TestSave _save = new();

    public TestSounds()
    {
        GameContent.Open();
        Assets.Register<SoundClip>(static address => Task.FromResult(address.EndsWith("Missing", StringComparison.Ordinal) ? null : Make(address)));
    }

    public TestWorld World { get; } = new();

    public static SoundClip Make(string address)
    {
        var seconds = int.TryParse(address.AsSpan(address.IndexOf('/') + 1), out var given) ? given : 1;
        return new SoundClip(address, new short[seconds * SoundClip.SampleRate * 2]);
    }

    public void Dispose()
    {
        World.Dispose();
        _save.Dispose();
    }
}
