namespace Brindlecourt.Tests;

/// <summary>A new player and a machine with no stages yet, neither built in nor downloaded.</summary>
internal sealed class StageFiles : IDisposable
{
    private readonly TestSave _save = new();
    private readonly string _formerContent = Resources.Folder;
    private readonly DirectoryInfo _content = Directory.CreateTempSubdirectory("content");

    public StageFiles()
    {
        Resources.Folder = _content.FullName;
        PuzzleStageSettingCache.LoadCatalogFromResources();
    }

    /// <summary>Lists the archives and downloads the catalogue.</summary>
    public static void Catalogue(string name, int maxStage, params (string Archive, int[] Stages)[] archives) =>
        Catalogue(name, new PuzzleStageSettingCatalog
        {
            MaxStageGroupDefault = maxStage,
            Archives = [.. archives.Select(archive => new PuzzleStageSettingCatalog.Archive
            {
                ArchiveFileName = archive.Archive,
                Stages = [.. archive.Stages],
            })],
        });

    public static void Catalogue(string name, PuzzleStageSettingCatalog catalog)
    {
        Assert.True(PuzzleStageDownloadManager.SaveCatalog(name, PuzzleStageArchiver.EncodeJson(StageJson.Write(catalog))));
        Assert.True(PuzzleStageSettingCache.LoadCatalogFromCache(name));
    }

    /// <summary>Downloads an archive of stages that are told apart by their moves.</summary>
    public static void Archive(string name, params (int StageNo, int Moves)[] stages) => Archive(name, stages.ToDictionary(
        stage => PuzzleStageSettingUtility.GetStageSettingName(stage.StageNo),
        stage => PuzzleStageArchiver.EncodeJson(Document(stage.Moves))));

    public static void Archive(string name, Dictionary<string, byte[]> entries) =>
        Assert.True(PuzzleStageDownloadManager.SaveArchive(name, PuzzleStageArchiver.Create(entries)));

    public static string Document(int moves)
    {
        var stage = new PuzzleStageSetting { ActionCountLimit = moves };
        stage.Init(null);
        return StageJson.Write(stage);
    }

    /// <summary>Puts a file into the content that comes with the game.</summary>
    public void BuildIn(string path, string text)
    {
        _content.CreateSubdirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(Path.Combine(_content.FullName, path), text);
    }

    public void Dispose()
    {
        Resources.Folder = _formerContent;
        _content.Delete(recursive: true);
        _save.Dispose();
    }
}
