using static Brindlecourt.MatchingPuzzlePieceType;

namespace Brindlecourt.Tests;

/// <summary>Boards drawn in letters, the top row first and rows parted by a slash. A dot is a cell without a piece.</summary>
internal static class BoardPicture
{
    public static MatchingPieceInfoSet Snapshot(string picture)
    {
        var snapshot = new MatchingPieceInfoSet();
        foreach (var (position, letter) in Cells(picture).Where(cell => cell.Letter != '.'))
        {
            snapshot.CreateInfo(position, PuzzlePieceType.BasicPiece, Color(letter), isUnderBlockPiece: false);
        }

        return snapshot;
    }

    /// <summary>
    /// A stage that holds only these cells; a question mark is a random piece, a colon a cell that pieces fall through, and a
    /// blank no cell. New pieces come in only where the picture is twelve rows high.
    /// </summary>
    public static PuzzleStageSetting Stage(string picture)
    {
        var cells = Cells(picture).Where(cell => cell.Letter != ' ').ToList();
        var stage = new PuzzleStageSetting(cells.ConvertAll(cell => cell.Position));
        stage.Init(null);
        foreach (var (position, letter) in cells.Where(cell => cell.Letter != '?'))
        {
            var slotInfo = stage.SlotSetting.GetSlotInfo(position)!;
            slotInfo.SlotType = letter == ':' ? PuzzleSlotType.PassThrough : PuzzleSlotType.Normal;
            slotInfo.PieceInfoSet.Init(
                letter is '.' or ':' ? new PuzzlePieceInfo(PuzzlePieceType.None) : new PuzzlePieceInfo(Color(letter)));
        }

        return stage;
    }

    /// <summary>Draws a board in play, the rows up to this one.</summary>
    public static string Of(PuzzleStage stage, int width, int height) =>
        string.Join('/', Enumerable.Range(0, height).Reverse().Select(y => string.Concat(Enumerable.Range(0, width).Select(x =>
            Letter(stage.SlotSet.GetSlot(new Vector2Int(x, y))!)))));

    /// <summary>Marks cells of a picture with an x and the others with a dot.</summary>
    public static string Mark(string picture, IReadOnlyCollection<Vector2Int> positions)
    {
        var rows = picture.Split('/');
        return string.Join('/', rows.Select((row, no) =>
            string.Concat(row.Select((_, x) => positions.Contains(new Vector2Int(x, rows.Length - 1 - no)) ? 'x' : '.'))));
    }

    private static IEnumerable<(Vector2Int Position, char Letter)> Cells(string picture)
    {
        var rows = picture.Split('/');

        // Column by column from the bottom, as stages list them.
        for (var x = 0; x < rows.Max(row => row.Length); x++)
        {
            for (var y = 0; y < rows.Length; y++)
            {
                yield return (new Vector2Int(x, y), rows[rows.Length - 1 - y][x]);
            }
        }
    }

    private static char Letter(PuzzleSlot slot) => slot switch
    {
        { SlotType: PuzzleSlotType.NotPut } => ' ',
        { SlotType: PuzzleSlotType.PassThrough } => ':',
        { Piece: MatchingPuzzlePiece piece } => "GRYBPK"[(int)piece.MatchingPieceType],
        _ => '.',
    };

    private static MatchingPuzzlePieceType Color(char letter) => letter switch
    {
        'G' => Green,
        'R' => Red,
        'Y' => Yellow,
        'B' => Blue,
        'P' => Purple,
        'K' => Pink,
        _ => throw new ArgumentOutOfRangeException(nameof(letter), letter, null),
    };
}
