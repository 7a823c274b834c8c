namespace Brindlecourt;

/// <summary>The trial of other settings that the player takes part in.</summary>
public sealed class ABTestDataAccessor
{
    public ABTestType CurrentTestType { get; set; }

    public bool IsTestEnabled(ABTestType testType) => testType != 0 && CurrentTestType.HasFlag(testType);
}
