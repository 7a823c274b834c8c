namespace Brindlecourt;

/// <summary>How the writing of a file ended.</summary>
public enum FileSaveResult
{
    Success = 0,
    FailToSerialize = 1,
    DiskFull = 2,
    SharingViolation = 3,
    Unknown = 4,
}
