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

    /// <summary>"c4" is the third cell of the fourth row from below.</summary>
    public Vector2Int Cell() => Peek() is [>= 'a' and <= 'i' and var column, .. var row]
        && int.TryParse(row, NumberStyles.None, CultureInfo.InvariantCulture, out var y) && _words.TryDequeue(out _)
            ? new Vector2Int(column - 'a', y - 1)
            : throw Expected("a cell like c4");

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
            PuzzlePieceUtility.IsValuePieceType(kind) ? Number() : default,
            PuzzlePieceUtility.IsValue2PieceType(kind) ? Number() : default);
    }

    private FormatException Expected(string what) => new($"Here stands '{Peek()}', but it takes {what}.");

    private string Peek() => _words.TryPeek(out var word) ? word : "";
}
