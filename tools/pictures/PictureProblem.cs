namespace Brindlecourt.Pictures;

/// <summary>What is wrong with a picture and what would be right.</summary>
public sealed record PictureProblem(string File, int Line, string Advice);
