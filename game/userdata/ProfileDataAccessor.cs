namespace Brindlecourt;

/// <summary>Who the player is.</summary>
public sealed class ProfileDataAccessor
{
    /// <summary>-1 until the game server knows the player.</summary>
    public int UserId { get; set; } = -1;
}
