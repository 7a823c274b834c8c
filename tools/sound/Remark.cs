namespace Brindlecourt.Sound;

/// <summary>Something to mend in a score or a recipe. A fault stops the build, a doubt is only told.</summary>
public sealed record Remark(string File, int Line, string Text, bool IsFault);
