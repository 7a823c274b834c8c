using System.Globalization;

namespace Brindlecourt.Content;

/// <summary>
/// A few words of a stage file, read one after the other. Kinds have the game's own names, in any case and without the endings
/// that they share: "sealed" is a SealedPiece, and "red" the BasicRed that falls in.
/// </summary>
internal sealed class StageItem(string text)
{
    private readonly Queue<string> _words = new(text.Split(' ', StringSplitOptions.RemoveEmptyEntries));

    public bool IsAtEnd => _words.Count == 0;

    /// <summary>Reads a text of which nothing may be left over.</summary>
    public static T Read<T>(string text, Func<StageItem, T> read)
    {
        var item = new StageItem(text);
        var result = read(item);
        return item.IsAtEnd ? result : throw item.Expected("nothing more");
    }

    public string Word() => _words.TryDequeue(out var word) ? word : throw Expected("one more word");

    public bool TryWord(string word) => _words.TryPeek(out var next) && next == word && _words.TryDequeue(out _);

    /// <returns>The place of the word among those that can stand here.</returns>
    public int OneOf(params string[] words)
    {
        var no = Array.IndexOf(words, Peek());
        return no >= 0 && _words.TryDequeue(out _) ? no : throw Expected(string.Join(", ", words));
    }

    public bool TryKind<T>(out T kind)
        where T : struct, Enum
    {
        kind = default;
        return _words.TryPeek(out var word) && !char.IsDigit(word[0])
            && (Enum.TryParse(word, ignoreCase: true, out kind)
                || Enum.TryParse(word + "Piece", ignoreCase: true, out kind)
                || Enum.TryParse(word + "Slot", ignoreCase: true, out kind)
                || Enum.TryParse(word + "PieceSlot", ignoreCase: true, out kind)
                || Enum.TryParse("Basic" + word, ignoreCase: true, out kind))
            && _words.TryDequeue(out _);
    }

    public T Kind<T>()
        where T : struct, Enum =>
        TryKind(out T kind) ? kind : throw Expected(string.Join(", ", Enum.GetNames<T>()));

    public int Number(int least = 0, int most = int.MaxValue) =>
        int.TryParse(Peek(), NumberStyles.None, CultureInfo.InvariantCulture, out var number)
        && number >= least && number <= most && _words.TryDequeue(out _)
            ? number
            : throw Expected(most == int.MaxValue ? "a whole number" : $"{least} to {most}");

    public float Weight() =>
        float.TryParse(Peek(), NumberStyles.Float, CultureInfo.InvariantCulture, out var weight) && _words.TryDequeue(out _)
            ? weight
            : throw Expected("a weight like 1 or 0.5");

    /// <summary>What <see cref="Cell"/> would read.</summary>
    public static string Name(Vector2Int cell) => $"{(char)('a' + cell.X)}{cell.Y + 1}";

    public static string Names(IEnumerable<Vector2Int> cells) => string.Join(", ", cells.Select(Name));

    /// <summary>"c4" is the third cell of the fourth row from below.</summary>
    public Vector2Int Cell() => ToCell(Peek()) is { } cell && _words.TryDequeue(out _) ? cell : throw Expected("a cell like c4");

    /// <summary>"a1 c1-c4-e4": cells in their order, where a dash stands for all those between two in a row or a column.</summary>
    public List<Vector2Int> Cells()
    {
        var cells = new List<Vector2Int>();
        do
        {
            foreach (var (no, name) in Peek().Split('-').Index())
            {
                var cell = ToCell(name) ?? throw Expected("cells like c4 or c1-c4-e4");
                cells.AddRange(no == 0 ? [cell] : GetWay(cells[^1], cell));
            }

            _words.Dequeue();
        }
        while (ToCell(Peek().Split('-')[0]) != null);
        return cells;
    }

    /// <summary>A kind with its colour, size, direction and numbers: "red", "bomb large", "sealed 2".</summary>
    public PuzzlePieceInfo Piece()
    {
        if (TryWord("?"))
        {
            return new PuzzlePieceInfo(PuzzlePieceType.RandomMatchingPiece);
        }

        if (TryKind(out MatchingPuzzlePieceType color))
        {
            return new PuzzlePieceInfo(color);
        }

        var kind = Kind<PuzzlePieceType>();
        return new PuzzlePieceInfo(
            kind,
            PuzzlePieceUtility.IsColorPieceType(kind) ? Kind<MatchingPuzzlePieceType>() : default,
            kind == PuzzlePieceType.Bomb ? Kind<PuzzleBombType>() : default,
            PuzzlePieceUtility.ExistDirectionPiece(kind) ? Kind<DirectionType>() : default,
            PuzzlePieceUtility.IsValuePieceType(kind) ? Value(kind) : default,
            PuzzlePieceUtility.IsValue2PieceType(kind) ? Number() : default);
    }

    /// <summary>A kind of cell with what it needs: "damagerelease 2", "colorchange red".</summary>
    public (PuzzleSlotType Kind, int Value) Slot()
    {
        var kind = Kind<PuzzleSlotType>();
        return (kind, kind switch
        {
            PuzzleSlotType.DamageReleaseSlot or PuzzleSlotType.DamageReleasePassThroughSlot => Number(1, 3),
            PuzzleSlotType.ColorChangeSlot => (int)Kind<MatchingPuzzlePieceType>(),
            PuzzleSlotType.TransparentCoverSlot => 1,
            _ => 0,
        });
    }

    private static Vector2Int? ToCell(string name) => name is [>= 'a' and <= 'i' and var column, .. var row]
        && int.TryParse(row, NumberStyles.None, CultureInfo.InvariantCulture, out var y)
            ? new Vector2Int(column - 'a', y - 1)
            : null;

    /// <summary>Without the cell at which it begins.</summary>
    private IEnumerable<Vector2Int> GetWay(Vector2Int from, Vector2Int to) => from.X == to.X || from.Y == to.Y
        ? Enumerable.Range(1, Math.Abs(to.X - from.X) + Math.Abs(to.Y - from.Y))
            .Select(step => DirectionTypeUtility.GetAdvancedVector2Int(from, DirectionTypeUtility.GetDirectionType(from, to), step))
        : throw Expected("cells in one row or column on both sides of a dash");

    private int Value(PuzzlePieceType kind) => kind switch
    {
        PuzzlePieceType.AutoMovePiece => 0,
        PuzzlePieceType.SwitchingQuotaPiece => OneOf("closed", "open"),
        PuzzlePieceType.ColorErasePiece => Number(4, 6),
        PuzzlePieceType.OneDirectionEraserPiece => Number(1, 99),
        PuzzlePieceType.TimeLimitPiece => Number(PuzzleBalanceValue.TIME_LIMIT_PIECE_MIN, PuzzleBalanceValue.TIME_LIMIT_PIECE_MAX),
        _ => PuzzlePieceUtility.ENDURANCE_PIECE_VALUE_DICT.TryGetValue(kind, out var most) ? Number(1, most) : Number(),
    };

    private FormatException Expected(string what) => new($"Here stands '{Peek()}', but it takes {what}.");

    private string Peek() => _words.TryPeek(out var word) ? word : "";
}
