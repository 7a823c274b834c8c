namespace Brindlecourt;

/// <summary>Offers a film for a free support item. As long as there are no films, nobody opens it.</summary>
public sealed class SupportItemChanceWidow : StackableCanvas
{
    public Action<PuzzleSupportItemTypes>? OnResult { get; set; }

    /// <param name="excluded">What the player has already.</param>
    public void Show(PuzzleSupportItemTypes excluded) => RemoveFromStack();
}
