namespace Brindlecourt;

/// <summary>Shades the upper and the lower edge of every room, so that header and buttons stand out from it.</summary>
public sealed class RoomGradation : Behaviour
{
    public const string TemplatePath = "Prefab/MyRoom/RoomGradation";
}
