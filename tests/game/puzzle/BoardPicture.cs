using static Brindlecourt.MatchingPuzzlePieceType;

namespace Brindlecourt.Tests;

/// <summary>
/// Boards drawn in letters, the top row first and rows parted by a slash. A dot is a cell without a piece, 1 to 4 are bombs by
/// their size, and a star is an eraser.
/// </summary>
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
    /// blank no cell.
    /// </summary>
    /// <param name="special">What lies in the cells with another letter, from the bottom up.</param>
    public static PuzzleStageSetting Stage(string picture, Dictionary<char, PuzzlePieceInfo[]>? special = null)
    {
        var cells = Cells(picture).Where(cell => cell.Letter != ' ').ToList();
        var stage = new PuzzleStageSetting(cells.ConvertAll(cell => cell.Position));
        stage.Init(null);
        foreach (var (position, letter) in cells.Where(cell => cell.Letter != '?'))
        {
            PuzzlePieceInfo[] stack = special?.GetValueOrDefault(letter)
                ?? [Piece(letter)];
            var slotInfo = stage.SlotSetting.GetSlotInfo(position)!;
            slotInfo.SlotType = letter == ':' ? PuzzleSlotType.PassThrough : slotInfo.SlotType;
            slotInfo.PieceInfoSet.Init(stack[0]);
            slotInfo.PieceInfoSet.InfoList.AddRange(stack[1..]);
        }

        return stage;
    }

    /// <summary>Makes a cell of a stage one of another kind.</summary>
    public static void SetSlot(this PuzzleStageSetting stage, int x, int y, PuzzleSlotType slotType, int value = 0)
    {
        var slotInfo = stage.SlotSetting.GetSlotInfo(new Vector2Int(x, y))!;
        (slotInfo.SlotType, slotInfo.IntValue) = (slotType, value);
    }

    /// <summary>Draws pieces into the cells of a picture.</summary>
    public static string Draw(string picture, Func<Vector2Int, PuzzlePiece?> getPiece)
    {
        var rows = picture.Split('/').Select(row => row.ToCharArray()).ToArray();
        foreach (var (position, _) in Cells(picture).Where(cell => cell.Letter is not (' ' or ':')))
        {
            rows[rows.Length - 1 - position.Y][position.X] = Letter(getPiece(position));
        }

        return string.Join('/', rows.Select(row => new string(row)));
    }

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

    private static PuzzlePieceInfo Piece(char letter) => letter switch
    {
        '.' or ':' => new PuzzlePieceInfo(PuzzlePieceType.None),
        '*' => new PuzzlePieceInfo(PuzzlePieceType.OneColorEraser),
        >= '1' and <= '4' => new PuzzlePieceInfo((PuzzleBombType)(letter - '1')),
        _ => new PuzzlePieceInfo(Color(letter)),
    };

    private static char Letter(PuzzlePiece? piece) => piece switch
    {
        null => '.',
        PuzzleBomb bomb => (char)('1' + (int)bomb.BombType),
        PuzzleOneColorEraser => '*',
        MatchingPuzzlePiece matchingPiece => "GRYBPK"[(int)matchingPiece.MatchingPieceType],
        _ => '?',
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
