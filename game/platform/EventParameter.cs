namespace Brindlecourt;

/// <summary>A named value of an analytics or attribution event: a text or a number. Yes and no are 1 and 0.</summary>
public readonly record struct EventParameter
{
    public EventParameter(string name, string value) => (Name, Value) = (name, value);

    public EventParameter(string name, long value) => (Name, Value) = (name, value);

    public EventParameter(string name, double value) => (Name, Value) = (name, value);

    public EventParameter(string name, bool value)
        : this(name, value ? 1 : 0)
    {
    }

    public string Name { get; }

    public object Value { get; }
}
