/*
 * Turns the picture's lines into cells and pieces of the stage it was given, which it changes
 * directly. ReadLetter collects meanings, ReadRow walks along a line, and ReadCell looks each
 * letter up at once, so a letter has to be read before the rows that use it. Mistakes are thrown
 * as FormatException, which StageReader notes with the line number; cells read before the mistake
 * stay changed.
 */
namespace Brindlecourt.Content;

/// <summary>The picture of a board: a row in each line, and a letter for each cell.</summary>
internal sealed class StagePicture(PuzzleStageSetting stage)
{
    private const char NoCell = '-';

    private readonly HashSet<int> _rows = [];

    /// <summary>What a letter stands for. A stage can give further letters a meaning.</summary>
    private readonly Dictionary<char, string> _letters = new()
    {
        ['?'] = "?",
        ['G'] = "green",
        ['R'] = "red",
        ['Y'] = "yellow",
        ['B'] = "blue",
        ['P'] = "purple",
        ['K'] = "pink",
        ['.'] = "none",
        [':'] = "[passthrough] none",
    };

    /// <summary>"S = ? + sealed 2": a piece of any colour with a seal over it.</summary>
    public void ReadLetter(string text)
    {
        // TryAdd refuses a letter that has a meaning, built in or given. The contents are first
        // read when a cell uses them, so a mistake in them is reported at the row.
        if (text.Split('=', StringSplitOptions.TrimEntries) is not [{ Length: 1 } letter, var contents]
            || !_letters.TryAdd(letter[0], contents))
        {
            throw new FormatException("Write a free letter, and what lies in the cell from the bottom up: S = ? + sealed 2");
        }
    }

    public void ReadRow(string text)
    {
        var (no, letters) = StageItem.Read(text, item => (item.Number(), item.Word()));
        // Add comes last, so a row refused for its number or length does not use that number up.
        if (no is < 1 or > PuzzleSizeConfig.STAGE_SIZE_Y || letters.Length > PuzzleSizeConfig.STAGE_SIZE_X || !_rows.Add(no))
        {
            throw new FormatException("Write the number of a row, 12 to 1 and each once, and a letter for each of up to 9 cells");
        }

        for (var x = 0; x < letters.Length; x++)
        {
            // A dash makes no cell but still takes up a column: in "R-G" the G has x = 2.
            if (letters[x] != NoCell)
            {
                // Rows count from 1 and cells from 0: the first letter of row 12 is (0, 11), which
                // is a12.
                ReadCell(new Vector2Int(x, no - 1), letters[x]);
            }
        }
    }

    private void ReadCell(Vector2Int position, char letter)
    {
        if (!_letters.TryGetValue(letter, out var contents))
        {
            throw new FormatException($"'{letter}' has no meaning yet. Give it one in another line: {letter} = ? + sealed 2");
        }

        var (kind, value) = (PuzzleSlotType.Normal, 0);
        // "[damagerelease 2] red" splits into "", "damagerelease 2" and " red". Without brackets
        // in front the cell is a normal one.
        if (contents.Split('[', ']') is ["", var cell, var pieces])
        {
            (kind, value) = StageItem.Read(cell, item => item.Slot());
            contents = pieces;
        }

        var stack = stage.ChangeSlotInfo(kind, position, PuzzlePieceType.None, value, shouldCheckSame: false).PieceInfoSet;
        // ToList reads all layers before the first piece is placed. Floors give null, which OfType
        // drops.
        var infos = contents.Split('+').Select(layer => StageItem.Read(layer, item => ReadLayer(position, item)))
            .OfType<PuzzlePieceInfo>().ToList();
        infos.ForEach(info => stage.ChangePieceSetting(position, info, shouldCheckSame: false));
        // Looks only after all are placed, since a later layer can push out an earlier one.
        if (infos.Find(info => stack.GetInfo(info.PieceType) == null) is { } lost)
        {
            throw new FormatException($"A {lost.PieceType} cannot lie in a {kind} cell with the rest of '{contents.Trim()}'.");
        }
    }

    /// <summary>A piece or a block. What lies below the cell goes to the stage: "hiddenfloor 2", "breedingfloor".</summary>
    private PuzzlePieceInfo? ReadLayer(Vector2Int position, StageItem item)
    {
        // Unlike the kinds of pieces, this word has to be in lower case.
        if (item.TryWord("hiddenfloor"))
        {
            stage.HiddenSetting.ChangeHiddenFloorSetting(position, item.Number(1, 3), shouldAdd: true);
            return null;
        }

        if (item.TryWord("breedingfloor"))
        {
            stage.BreedingFloorSetting.ChangeFloorSetting(position, shouldAdd: true);
            return null;
        }

        return item.Piece();
    }
}
