namespace Brindlecourt;

/// <summary>A table that reads its rows from a file. It answers false when there is no such file or nothing readable in it.</summary>
public interface IMasterDataLoader
{
    bool LoadFromPath(string path);

    bool LoadFromResources(string path);
}
