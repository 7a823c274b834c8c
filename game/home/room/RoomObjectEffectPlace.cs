namespace Brindlecourt;

/// <summary>The dust that something raises as it arrives.</summary>
public sealed class RoomObjectEffectPlace : RoomObjectEffect
{
    [FromTemplate] private RoomObjectEffectType _effectType;

    protected override string GetEffectPath() =>
        Folder + (_effectType == RoomObjectEffectType.Large ? "PlaceEffectLarge" : "PlaceEffectDefault");
}
