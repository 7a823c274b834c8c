using System.Collections;
using System.Text.Json;

namespace Brindlecourt;

/// <summary>Asks the server every few minutes whether the maintenance lasts, and begins the title anew when it does not.</summary>
public sealed class MaintenancePresenter : WindowPresenter
{
    public const string FINISHED_TIME_KEY = "finished_at";
    public const int DEFAULT_CHECK_INTERVAL = 300;

    [FromTemplate] private MaintenanceView _view = null!;

    public override void OnBack()
    {
    }

    public void Show()
    {
        _view.HideMaintenanceFinishTime();
        StartRoutine(CheckIfMaintenanceFinished());
    }

    private IEnumerator CheckIfMaintenanceFinished()
    {
        while (true)
        {
            using (var request = ApiRequest.Create(Api.ApiType.HealthCheck))
            {
                yield return request.Send();

                // Also when nobody answers: the next knock finds out what is wrong.
                if (!request.UnderMaintenance)
                {
                    break;
                }

                ShowFinishTime(request);
            }

            yield return Wait.Seconds(DEFAULT_CHECK_INTERVAL);
        }

        SceneNavigator.Instance.Change(SceneName.Title);
    }

    private void ShowFinishTime(ApiRequest request)
    {
        if (request.DeserializeResponseToDictionary()?.GetValueOrDefault(FINISHED_TIME_KEY) is { ValueKind: JsonValueKind.Number } value
            && value.TryGetInt32(out var finishedAt))
        {
            _view.ShowMaintenanceFinishTime(finishedAt);
        }
        else
        {
            _view.HideMaintenanceFinishTime();
        }
    }
}
