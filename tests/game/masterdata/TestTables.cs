using System.Text.Json.Nodes;

namespace Brindlecourt.Tests;

/// <summary>A built-in and a downloaded set of tables for one test.</summary>
public sealed class TestTables : IDisposable
{
    private readonly string _formerWritablePath = PlatformUtility.GetWritablePath();
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("tables");

    public TestTables(int builtInVersion = 1)
    {
        Resources.Folder = Path.Combine(_folder.FullName, "content");
        PlatformUtility.SetWritablePath(Directory.CreateDirectory(Path.Combine(_folder.FullName, "writable")).FullName);
        Directory.CreateDirectory(Path.Combine(Resources.Folder, "MasterData"));
        File.WriteAllText(Path.Combine(Resources.Folder, "MasterData", "Current"), $"{builtInVersion}");
        DeviceInfo.Language = "ja";
        RunState.End();
    }

    public static string Writable(string fileName) => Path.Combine(PlatformUtility.GetWritablePath(), fileName);

    public static void BuildIn(string fileName, string rows) =>
        Write(Path.Combine(Resources.Folder, "MasterData", fileName), rows);

    public static void Download(string fileName, string rows) => Write(Writable(fileName), rows);

    /// <summary>A single table, apart from the process-wide ones.</summary>
    public static T Load<T>(string rows) where T : IMasterDataLoader, new()
    {
        var file = Path.GetTempFileName();
        try
        {
            Write(file, rows);
            var table = new T();
            Assert.True(table.LoadFromPath(file));
            return table;
        }
        finally
        {
            File.Delete(file);
        }
    }

    public void Dispose()
    {
        Resources.Folder = null;
        PlatformUtility.SetWritablePath(_formerWritablePath);
        RunState.End();
        _folder.Delete(recursive: true);
    }

    private static void Write(string path, string rows) =>
        Assert.Equal(FileSaveResult.Success, LocalDataSerializer.SaveAsEncryptedJson(JsonNode.Parse(rows), path));
}
