using System.Diagnostics.CodeAnalysis;

namespace Brindlecourt;

/// <summary>The season that the player is in, and its gold ticket.</summary>
public sealed class UserSeasonEventDataAccessor
{
    // No booleans, so that a 1 written into the save file buys nothing.
    private const int TicketActivatedFlag = 0x3B71D5A2;
    private const int ReservationActivatedFlag = 0x5C2E9F47;

    // TODO: start seasons (StartEventIfNeeded), with their points and rewards. Until then no key is ever stored here.
    private readonly UserDataObject<string> _eventKey = new(UserDataKey.SEASON_EVENT_CURRENT_KEY, "");
    private readonly UserDataObject<int> _goldTicketFlag = new(UserDataKey.SEASON_EVENT_GOLD_TICKET, 0);
    private readonly UserDataObject<int> _goldTicketReservation = new(UserDataKey.SEASON_EVENT_GOLD_TICKET_RESERVATION, 0);

    public SeasonEventMasterInfo? CurrentEventMaster => MasterDataAccessor.SeasonEventMasterData.GetInfo(_eventKey.Value);

    public bool IsGoldTicketActivated => _goldTicketFlag.Value == TicketActivatedFlag;

    /// <summary>A ticket was paid for after its season had ended, and waits for the next one.</summary>
    public bool IsGoldTicketReserved => _goldTicketReservation.Value == ReservationActivatedFlag;

    public bool IsStarted(int unixTime, [NotNullWhen(true)] out SeasonEventMasterInfo? eventMaster)
    {
        eventMaster = unixTime < CurrentEventMaster?.FinishedAt ? CurrentEventMaster : null;
        return eventMaster is not null;
    }

    public bool IsCleared(SeasonEventMasterInfo eventMaster) => false;

    public bool CanPurchaseGoldTicket(int unixTime) =>
        IsStarted(unixTime, out var season)
        && !IsGoldTicketActivated
        && season.FinishedAt - unixTime > MasterDataAccessor.ConstMasterData.GetConstInt("shop_gold_ticket_disable_before_event_finished", 0);

    /// <summary>Until when the player's icon wears the gold frame; 0 when it does not.</summary>
    public int GoldTicketFinishedAt(int unixTime) => IsGoldTicketActivated && IsStarted(unixTime, out var season) ? season.FinishedAt : 0;

    public void ActivateGoldTicket() => _goldTicketFlag.Update(TicketActivatedFlag);

    public void ReserveGoldTicket() => _goldTicketReservation.Update(ReservationActivatedFlag);
}
