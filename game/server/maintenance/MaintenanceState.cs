namespace Brindlecourt;

/// <summary>Whether the server has closed the shop. Once it has, the shop stays closed until the game is started again.</summary>
public sealed class MaintenanceState
{
    public const int UNDER_MAINTENANCE = 1;

    private State _iapState;

    public enum State
    {
        Off = 0,
        On = 1,
        OnToOff = 2,
    }

    public static bool EnableIap => ThisRun._iapState == State.Off;

    private static MaintenanceState ThisRun => RunState.Of<MaintenanceState>();

    public static void UpdateState(ApiSchema.Login.Response response) => UpdateIapState(response.iap_maintenance);

    /// <param name="flags">None leaves everything as it is.</param>
    public static void UpdateIapState(ApiSchema.Definition.MaintenanceFunction? flags)
    {
        if (flags is not null)
        {
            ThisRun._iapState = flags.android == UNDER_MAINTENANCE ? State.On : EnableIap ? State.Off : State.OnToOff;
        }
    }

    /// <summary>None while the shop is open.</summary>
    public static string? GetIapMaintenanceMessage() => ThisRun._iapState switch
    {
        State.On => StringMasterData.Get("UI_MAINTENANCE_IAP_ON"),
        State.OnToOff => StringMasterData.Get("UI_MAINTENANCE_IAP_ON_TO_OFF"),
        _ => null,
    };
}
