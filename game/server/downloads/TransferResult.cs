namespace Brindlecourt;

/// <summary>What became of a transfer over the net.</summary>
public enum TransferResult
{
    InProgress,
    Success,

    /// <summary>No answer came, or only a part of one.</summary>
    ConnectionError,

    /// <summary>The answer has a status of 400 or above.</summary>
    ProtocolError,

    /// <summary>What came could not be stored, or is not what it should be.</summary>
    DataProcessingError,
}
