/*
 * Builds a five by five board around the kind of piece to be shown and deals one damage to each
 * slot of the middle row. Play fills the slot infos first, because the stage is created from them,
 * and passes Finish as the callback that clears away what the hit destroys. The base class steps
 * the world and takes the pictures afterwards.
 */
using Brindlecourt.Engine;

namespace Brindlecourt.Preview;

/// <summary>Shows how kinds of pieces take a hit: nine of them lie in the middle of a real board, and one row of them is hit.</summary>
internal sealed class PieceStrip(Request request) : FilmStrip(request)
{
    /// <summary>A kind with the hits that it takes, and its colour if need be: "PackingPiece:3", "ColorPackingPiece:1:Red".</summary>
    public static bool IsPiece(string name) => Enum.TryParse<PuzzlePieceType>(name.Split(':')[0], out _);

    protected override void Play(string[] words)
    {
        Templates.Make("Prefab/Common/CommonSpriteProvider");
        Templates.Make("Prefab/Puzzle/PuzzleBoardServices");
        // The slots span x from 2 to 6 and y from 3 to 7. The middle is x 3 to 5 and y 4 to 6, so
        // the row hit below, y = 5, runs through its centre.
        var setting = new PuzzleStageSetting(
            [.. from x in Enumerable.Range(2, Cells) from y in Enumerable.Range(3, Cells) select new Vector2Int(x, y)]);
        foreach (var slotInfo in setting.SlotSetting.InfoList)
        {
            Fill(slotInfo, words);
        }

        var stage = PuzzleStageCreator.Create(new SceneObject("StageParent"), setting);
        foreach (var x in Enumerable.Range(3, 3))
        {
            var slot = stage.SlotSet.GetSlot(new Vector2Int(x, 5))!;
            PuzzleSlotUtility.GetActiveIReceiveDamageObject(slot)?.OnReceiveExplosionDamage(slot, 1, () => Finish(stage, slot));
        }
    }

    private static bool IsInMiddle(PuzzleSlotInfo slotInfo) => slotInfo.Position is { X: > 2 and < 6, Y: > 3 and < 7 };

    private static void Fill(PuzzleSlotInfo slotInfo, string[] words)
    {
        var (x, y) = (slotInfo.Position.X, slotInfo.Position.Y);
        var infoSet = slotInfo.PieceInfoSet;
        // Neighbours differ by two sideways and by three upwards, modulo six, so no two alike
        // touch: (2, 3) gives 13 % 6 = 1 and (3, 3) gives 15 % 6 = 3.
        infoSet.Init(new PuzzlePieceInfo((MatchingPuzzlePieceType)(((x * 2) + (y * 3)) % 6)));
        if (!IsInMiddle(slotInfo))
        {
            return;
        }

        // Missing words have defaults: the number becomes 0, and the colour stays what the new
        // info already holds.
        var info = new PuzzlePieceInfo(Enum.Parse<PuzzlePieceType>(words[0]), words.Length > 1 ? int.Parse(words[1]) : 0);
        info.MatchingPieceType = words.Length > 2 ? Enum.Parse<MatchingPuzzlePieceType>(words[2]) : info.MatchingPieceType;
        infoSet.ChangeInfo(info, shouldCheckSame: false);
    }

    private static void Finish(PuzzleStage stage, PuzzleSlot slot)
    {
        // The piece is looked up when the callback runs, and one that does not ask to be deleted
        // stays on the board.
        if (slot.Piece is IReceiveDamagePuzzleObject { ShouldDeleteWhenDamage: true })
        {
            stage.DeletePiece(slot, shouldDamageSlot: true, null);
        }
    }
}
