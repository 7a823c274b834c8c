namespace Brindlecourt;

/// <summary>The frame that every board lives in.</summary>
public static class PuzzleSizeConfig
{
    public const int STAGE_SIZE_X = 9;
    public const int STAGE_SIZE_Y = 12;

    /// <summary>Width and height of one cell in world units.</summary>
    public const float SLOT = 0.8f;
}
