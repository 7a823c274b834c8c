namespace Brindlecourt;

/// <summary>The glitter around a look that the player keeps.</summary>
public sealed class RoomObjectEffectOk : RoomObjectEffect
{
    [FromTemplate] private RoomObjectEffectType _effectType;

    protected override string GetEffectPath() =>
        Folder + (_effectType == RoomObjectEffectType.Large ? "OkEffectLarge" : "OkEffectDefault");
}
