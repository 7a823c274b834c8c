namespace Brindlecourt;

/// <summary>A table that reads its rows from a file, and answers whether there were any to read.</summary>
public interface IMasterDataLoader
{
    bool LoadFromPath(string path);

    bool LoadFromResources(string path);
}
