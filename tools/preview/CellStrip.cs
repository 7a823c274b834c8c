using Brindlecourt.Engine;

namespace Brindlecourt.Preview;

/// <summary>
/// Shows how what lies in a cell takes a hit. It is written as in a stage file; nine such cells stand in the middle of a board, and
/// one row of them is hit.
/// </summary>
internal sealed class CellStrip(Request request) : FilmStrip(request)
{
    private const string Board = """
        goals red 1
         8 --?????
         7 --?XXX?
         6 --?XXX?
         5 --?XXX?
        """;

    /// <summary>"X = ? + packing 3", and more lines of a stage file after semicolons.</summary>
    public static bool IsCell(string name) => name.StartsWith("X =", StringComparison.Ordinal);

    protected override void Play(string[] words)
    {
        Templates.Make("Prefab/Common/CommonSpriteProvider");
        Templates.Make("Prefab/Puzzle/PuzzleBoardServices");
        var setting = Read(words[0].Replace(';', '\n'));
        var stage = PuzzleStageCreator.Create(new SceneObject("StageParent"), setting);
        PuzzleStageWiring.Connect(stage, new SceneObject("Goals").AddComponent<PuzzleGoalPresenter>());
        var hitAreas = new List<PuzzleHiddenObjectArea>();
        for (var x = 3; x < 6; x++)
        {
            var slot = stage.SlotSet.GetSlot(new Vector2Int(x, 5))!;
            stage.TurnEndProcessorPlayer.FloorGimmick.DamageHiddenObjectAreaIfNeeded(slot.Position, hitAreas);
            Hit(stage, slot);
        }
    }

    private static PuzzleStageSetting Read(string lines)
    {
        var file = Path.GetTempFileName();
        File.WriteAllText(file, $"{Board}\n{lines}");
        return StageFile.Load(file);
    }

    private static void Hit(PuzzleStage stage, PuzzleSlot slot)
    {
        if (PuzzleSlotUtility.IsSemiPermanentLock(slot))
        {
            return;
        }

        stage.DamageFloor(slot.Position, 1);
        PuzzleSlotUtility.GetActiveIReceiveDamageObject(slot)?.OnReceiveExplosionDamage(slot, 1, () =>
        {
            if (slot.Piece is IReceiveDamagePuzzleObject { ShouldDeleteWhenDamage: true })
            {
                stage.DeletePiece(slot, shouldDamageSlot: true, null);
            }
        });
    }
}
