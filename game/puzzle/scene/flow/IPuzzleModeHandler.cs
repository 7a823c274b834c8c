using System.Diagnostics.CodeAnalysis;

namespace Brindlecourt;

/// <summary>What differs between the ways in which a stage can be played.</summary>
public interface IPuzzleModeHandler : IDisposable
{
    /// <summary>Whether the play counts for a ranking event.</summary>
    bool IsRankingEventEnabled([NotNullWhen(true)] out RankingEventMasterInfo? rankingEvent);
}
