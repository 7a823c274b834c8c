namespace Brindlecourt;

/// <summary>The cloud in which dirt is swept away.</summary>
public sealed class RoomObjectEffectRemove : RoomObjectEffect
{
    protected override string GetEffectPath() => Folder + "RemoveDirtyEffect";
}
