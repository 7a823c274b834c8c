namespace Brindlecourt.Engine;

/// <summary>Things of the world that sort among themselves, and as one among the others.</summary>
public sealed class SortingGroup : DrawGroup;
