using System.Collections;

namespace Brindlecourt;

/// <summary>Sends what must not end with the screen that asked for it. Nobody waits for the answer.</summary>
public sealed class GlobalApiRequest : Behaviour
{
    public static GlobalApiRequest Instance =>
        SceneObjectUtility.CreateComponentObject<GlobalApiRequest>(nameof(GlobalApiRequest)).Get<GlobalApiRequest>()!;

    /// <summary>Tells the server the icon and the gold frame that others see in the rankings.</summary>
    public static void SendUpdateProfileIcon() => Instance.StartRoutine(SendUpdateProfileIconApi());

    private static IEnumerator SendUpdateProfileIconApi()
    {
        var profile = UserDataAccessorManager.ProfileDataAccessor;
        if (!profile.IsRegisteredUser || !profile.IsLoggedIn)
        {
            yield break;
        }

        using var request = ApiRequest.Create(Api.ApiType.UpdateProfileIcon, new ApiSchema.UpdateProfileIcon.Request
        {
            user_id = profile.UserId,
            profile_icon = profile.CurrentProfileIconId,
            gold_frame_finished_at = UserDataAccessorManager.SeasonEventDataAccessor.GoldTicketFinishedAt(ServerTime.UnixTimeNow),
        });
        yield return request.Send();
    }
}
