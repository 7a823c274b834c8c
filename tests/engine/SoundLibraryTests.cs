namespace Brindlecourt.Tests;

public sealed class SoundLibraryTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("sounds");
    private readonly TestWorld _world = new();

    public void Dispose()
    {
        _world.Dispose();
        _folder.Delete(recursive: true);
    }

    [Fact]
    public void Variants_follow_each_other_and_begin_again_after_a_rest()
    {
        const int Variants = 3;
        for (var length = 1; length <= Variants; length++)
        {
            File.WriteAllBytes(PathOf($"{length}"), ClipCoding.Pack(new short[2 * length], isLoop: false));
        }

        File.WriteAllLines(PathOf(SoundEntry.ListName), Enumerable.Range(1, Variants).Select(length => $"SE/Bell\t{length}\t{length}\tonce"));
        var library = new SoundLibrary(_folder.FullName);

        var bells = new List<Task<SoundClip?>>();
        foreach (var secondsBefore in new[] { 0f, 0.1f, 0.5f, 0.5f, 0.7f, 0.1f })
        {
            _world.Step(secondsBefore);
            bells.Add(library.Load("SE/Bell"));
        }

        Assert.True(SpinWait.SpinUntil(() => HaveCome(bells), TimeSpan.FromSeconds(30)));
        Assert.Equal([1, 2, 3, 1, 1, 2], bells.Select(static bell => bell.Result!.Length));
    }

    private bool HaveCome(List<Task<SoundClip?>> sounds)
    {
        _world.Step();
        return sounds.TrueForAll(static sound => sound.IsCompleted);
    }

    private string PathOf(string name) => Path.Combine(_folder.FullName, name);
}
