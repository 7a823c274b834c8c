namespace Brindlecourt;

/// <summary>Lets the left or the right figure take a step aside, towards the other one unless a direction is given.</summary>
public sealed class StoryCommandCharacterMove : StoryEffectCommand
{
    public const string CommandTag = "character_move";

    public StoryCommandCharacterMove(StoryCommandSource source)
    {
        foreach (var (key, value) in source.Read(key => key is CommandTag or "direction"))
        {
            var isRight = source.IsFirstOf(value, "right", "left");
            if (key == CommandTag)
            {
                MoveCharacter = isRight ? TargetCharacter.Right : TargetCharacter.Left;
                MoveDirection = isRight ? Direction.Left : Direction.Right;
            }
            else
            {
                MoveDirection = isRight ? Direction.Right : Direction.Left;
            }
        }

        Duration = source.ReadNumber("duration", 0.5f);
    }

    public enum Direction
    {
        Left = 0,
        Right = 1,
    }

    public TargetCharacter MoveCharacter { get; }

    public Direction MoveDirection { get; }

    public float Duration { get; }
}

/// <summary>The figures that commands can move and remove. The one in the centre is not among them.</summary>
public enum TargetCharacter
{
    Left = 0,
    Right = 1,
}
