namespace Brindlecourt;

/// <summary>A change of the save file that can be tried again.</summary>
public interface IFailedSaveApplier
{
    void Apply();
}
