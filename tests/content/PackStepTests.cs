using Brindlecourt.Content;

namespace Brindlecourt.Tests;

public sealed class PackStepTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("content");

    private sealed class Letters : PackStep
    {
        public override string Folder => "letters";

        protected override void Pack(string source, string output, Problems problems)
        {
            if (File.ReadAllText(Path.Combine(source, "a.txt")) == "wrong")
            {
                problems.Add("a.txt", 1, "Write something right.");
            }
        }
    }

    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public void A_step_runs_when_its_files_changed_or_were_wrong()
    {
        var letters = Directory.CreateDirectory(Path.Combine(_folder.FullName, "source", "letters"));
        bool PackAfterWriting(string text)
        {
            File.WriteAllText(Path.Combine(letters.FullName, "a.txt"), text);
            return new Letters().PackIfChanged(letters.Parent!.FullName, Path.Combine(_folder.FullName, "output"), new Problems());
        }

        Assert.True(PackAfterWriting("one"));
        Assert.False(PackAfterWriting("one"));
        Assert.True(PackAfterWriting("wrong"));
        Assert.True(PackAfterWriting("wrong"));
    }

    [Fact]
    public void A_second_packer_says_that_it_waits_for_the_first()
    {
        var reports = new List<string>();
        var first = PackerLock.Take(_folder.FullName, reports.Add);
        using var second = PackerLock.Take(_folder.FullName, line =>
        {
            reports.Add(line);
            first.Dispose();
        });
        Assert.Single(reports);
    }
}
