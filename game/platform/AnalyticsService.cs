namespace Brindlecourt;

/// <summary>Takes named events and writes each to the <see cref="EventLog"/>, with what it was last told about the player.</summary>
public sealed class AnalyticsService
{
    private readonly OrderedDictionary<string, string> _userProperties = [];

    public string UserId { get; set; } = "";

    public bool IsCollecting { get; set; } = true;

    public void SetUserProperty(string name, string value) => _userProperties[name] = value;

    public void LogEvent(string name, IEnumerable<EventParameter> parameters)
    {
        if (IsCollecting)
        {
            EventLog.Write("event", name, UserId, parameters, _userProperties);
        }
    }
}
