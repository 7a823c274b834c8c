using System.Collections;

namespace Brindlecourt;

/// <summary>An event in which players compete: the server has to know the total that the player has collected.</summary>
public abstract class RankingEventBase : LiveEvent
{
    protected static ProfileDataAccessor Profile => UserDataAccessorManager.ProfileDataAccessor;

    protected static bool CanCompete => Profile.IsEnableToJoinRanking && Profile.IsLoggedIn;

    private static RunValues ThisRun => RunState.Of<RunValues>();

    /// <summary>
    /// Uploads a total that this run has not sent yet, beyond the end of the scene. A failure is silent, for the next upload makes up
    /// for it.
    /// </summary>
    protected static void SendIfNew<T>(Api.ApiType apiType, int eventId, int score, T record)
        where T : class
    {
        if (ThisRun.Sent.GetValueOrDefault(apiType) != (eventId, score))
        {
            ThisRun.Sent[apiType] = (eventId, score);
            SceneNavigator.Instance.StartRoutine(Send(apiType, record));
        }
    }

    private static IEnumerator Send<T>(Api.ApiType apiType, T record)
        where T : class
    {
        using var request = ApiRequest.Create(apiType, record);
        yield return request.Send();
        if (!request.Succeeded)
        {
            ThisRun.Sent.Remove(apiType);
        }
    }

    private sealed class RunValues
    {
        public Dictionary<Api.ApiType, (int EventId, int Score)> Sent { get; } = [];
    }
}
