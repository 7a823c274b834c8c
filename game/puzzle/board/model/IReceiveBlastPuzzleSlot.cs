namespace Brindlecourt;

/// <summary>A cell that takes blasts itself, also while it is locked.</summary>
public interface IReceiveBlastPuzzleSlot
{
    bool ShouldReceiveBlast { get; }

    void OnReceiveBlast(int damage);
}
