namespace Brindlecourt;

/// <summary>A row that holds for a time, in Unix seconds of the server. The last second does not belong to it.</summary>
public interface IMasterDataPeriod
{
    int StartedAt { get; }

    int FinishedAt { get; }
}
