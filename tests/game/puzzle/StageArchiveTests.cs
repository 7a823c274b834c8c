namespace Brindlecourt.Tests;

public sealed class StageArchiveTests : IDisposable
{
    private readonly StageFiles _files = new();

    public void Dispose() => _files.Dispose();

    [Theory]
    [InlineData("")]
    [InlineData("stages.zip")]
    [InlineData("../stages.psa")]
    [InlineData("..\\stages.psa")]
    [InlineData("/tmp/stages.psa")]
    [InlineData("C:stages.psa")]
    public void Only_a_plain_file_name_names_an_archive(string name)
    {
        Assert.False(PuzzleStageDownloadManager.ShouldDownloadArchive(name));
        Assert.False(PuzzleStageDownloadManager.IsArchiveDownloaded(name));
        Assert.False(PuzzleStageDownloadManager.SaveArchive(name, [1]));
        Assert.False(PuzzleStageSettingCache.ExtractArchive(name));
        Assert.Throws<ArgumentException>(() => PuzzleStageDownloadManager.GetDownloadArchivePath(name));

        var catalogName = name.Replace("psa", "psc");
        Assert.False(PuzzleStageDownloadManager.ShouldDownloadCatalog(catalogName));
        Assert.False(PuzzleStageSettingCache.LoadCatalogFromCache(catalogName));
    }

    [Fact]
    public void The_first_archive_that_lists_a_stage_holds_it()
    {
        StageFiles.Catalogue("a.psc", maxStage: 3, ("a.psa", [1, 2]), ("b.psa", [2, 3]));
        Assert.Equal(["a.psa", "a.psa", "b.psa", ""], Enumerable.Range(1, 4).Select(stageNo =>
            PuzzleStageSettingCache.Catalog.GetArchiveName(PuzzleStageSettingUtility.GetStageSettingName(stageNo))));
        StageFiles.Archive("b.psa", (3, 3));
        Assert.Equal(["a.psa"], PuzzleStageDownloadManager.GetPuzzleArchivesToDownload(PuzzleStageSettingCache.Catalog));
    }

    [Theory]
    [InlineData(7, 20)]      // in two groups: the first counts
    [InlineData(8, 30)]
    [InlineData(9, 10)]
    public void Groups_of_players_have_a_last_stage_of_their_own(int userId, int maxStage)
    {
        StageFiles.Catalogue("a.psc", new PuzzleStageSettingCatalog
        {
            MaxStageGroupDefault = 10,
            StageGroupB = new() { MaxStage = 20, UserIds = [7] },
            StageGroupC = new() { MaxStage = 30, UserIds = [7, 8] },
        });
        UserDataAccessorManager.ProfileDataAccessor.UpdateUserId(userId, "password", "code");
        Assert.Equal(maxStage, PuzzleStageSettingCache.MaxStage);
    }

    [Fact]
    public void An_archive_that_does_not_unpack_is_deleted_so_that_it_is_fetched_again()
    {
        StageFiles.Archive("a.psa", (1, 11));
        var path = PuzzleStageDownloadManager.GetDownloadArchivePath("a.psa");
        File.WriteAllBytes(path, File.ReadAllBytes(path)[..^300]);
        Assert.False(PuzzleStageSettingCache.ExtractArchive("a.psa"));
        Assert.True(PuzzleStageDownloadManager.ShouldDownloadArchive("a.psa"));
    }

    [Fact]
    public void A_catalogue_that_cannot_be_read_leaves_the_one_in_use()
    {
        StageFiles.Catalogue("a.psc", maxStage: 5);
        PuzzleStageDownloadManager.SaveCatalog("b.psc", []);
        Assert.False(PuzzleStageSettingCache.LoadCatalogFromCache("b.psc"));
        Assert.Equal(5, PuzzleStageSettingCache.MaxStage);
    }

    [Fact]
    public async Task The_check_for_broken_archives_takes_a_few_in_each_frame()
    {
        using var world = new TestWorld();
        var names = Enumerable.Range(0, 13).Select(no => $"{no}.psa").ToList();
        StageFiles.Catalogue("a.psc", maxStage: 5, [.. names.Append("missing.psa").Select(name => (name, new[] { 1 }))]);
        names.ForEach(name => PuzzleStageDownloadManager.SaveArchive(name, [1, 2, 3]));

        var check = PuzzleStageSettingCache.CheckBrokenFiles("a.psc", maxCheckFilePerFrame: 5);
        Assert.Equal(7, names.Count(PuzzleStageDownloadManager.IsArchiveDownloaded));
        world.Step();
        Assert.Equal(1, names.Count(PuzzleStageDownloadManager.IsArchiveDownloaded));
        world.Step();
        Assert.True(await check);

        // It has been done for this catalogue.
        PuzzleStageDownloadManager.SaveArchive("0.psa", [1, 2, 3]);
        Assert.True(await PuzzleStageSettingCache.CheckBrokenFiles("a.psc", maxCheckFilePerFrame: 5));
        Assert.True(PuzzleStageDownloadManager.IsArchiveDownloaded("0.psa"));
    }

    [Fact]
    public async Task A_broken_catalogue_takes_all_stage_files_with_it()
    {
        StageFiles.Archive("a.psa", (1, 11));
        Assert.True(await PuzzleStageSettingCache.CheckBrokenFiles("", maxCheckFilePerFrame: 5));
        Assert.True(PuzzleStageDownloadManager.IsArchiveDownloaded("a.psa"));

        PuzzleStageDownloadManager.SaveCatalog("b.psc", [1, 2, 3]);
        Assert.False(await PuzzleStageSettingCache.CheckBrokenFiles("b.psc", maxCheckFilePerFrame: 5));
        Assert.True(PuzzleStageDownloadManager.ShouldDownloadCatalog("b.psc"));
        Assert.True(PuzzleStageDownloadManager.ShouldDownloadArchive("a.psa"));
    }
}
