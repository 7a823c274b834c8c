namespace Brindlecourt;

/// <summary>Says what is stored under a save key: a bool, an int, a float or a string.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SaveValueTypeAttribute(Type type) : Attribute
{
    public Type Type { get; } = type;
}
