namespace Brindlecourt.Tests;

public sealed class AreaTests : IDisposable
{
    private const int Blast = 0;

    private readonly TestBoard _board = new("RGR/GRG/RGR");
    private readonly Wardrobes _wardrobes;

    public AreaTests()
    {
        _wardrobes = _board.Stage.Object.CreateChild<Wardrobes>("Wardrobes");
        _wardrobes.Add(_board.Stage, [new(0, 0), new(0, 1), new(9, 9)], hits: 3);
        _board.Stage.AreaGimmick.Add(PuzzleEtcGimmickType.FallingQuotaPieceArea, _wardrobes);
    }

    private PuzzleAreaGimmick Areas => _board.Stage.AreaGimmick;

    public void Dispose() => _board.Dispose();

    [Fact]
    public void An_area_keeps_its_cells_closed_until_its_last_hit()
    {
        Assert.True(_board[0, 0].IsLocked);
        Assert.False(_board.Stage.IsWorking());
        Assert.True(Areas.TryGetTargetPositions(PuzzleEtcGimmickType.FallingQuotaPieceArea, new(0, 1), out var cells));
        Assert.Equal([new(0, 0), new(0, 1)], cells);

        Assert.True(Hit(0, 0));
        Assert.True(Hit(0, 1));
        Assert.True(_board[0, 0].IsLocked);
        Assert.True(Hit(0, 0));
        Assert.Equal((false, false, 0), (_board[0, 0].IsLocked, _board[0, 1].IsLocked, _wardrobes.AreaNum));
        Assert.False(Hit(0, 0));
    }

    [Fact]
    public void A_blast_hits_an_area_once()
    {
        Assert.True(Hit(0, 0, Blast));
        Assert.False(Hit(0, 1, Blast));
        Assert.True(Hit(0, 1, Blast + 1));
    }

    [Fact]
    public void The_first_kind_of_area_that_takes_a_hit_keeps_it()
    {
        var later = _board.Stage.Object.CreateChild<Wardrobes>("Later");
        later.Add(_board.Stage, [new(0, 0), new(2, 2)], hits: 1);
        Areas.Add(PuzzleEtcGimmickType.ConnectionArea, later);
        Hit(0, 0);
        Assert.Equal(1, later.AreaNum);
        Hit(2, 2);
        Assert.Equal(0, later.AreaNum);
    }

    private bool Hit(int x, int y, int blastId = PuzzleAreaGimmick.NO_BLAST) => Areas.DamageArea(new(x, y), null, blastId);

    private sealed class Wardrobe : PuzzleDamageableArea
    {
        private int _hits;

        public void Init(PuzzleStage stage, IEnumerable<Vector2Int> cells, int hits)
        {
            Init(stage);
            _hits = hits;
            foreach (var cell in cells)
            {
                AddSlot(cell);
            }
        }

        protected override void Damage(Vector2Int position)
        {
            _hits--;
            if (_hits == 0)
            {
                Delete();
            }
        }
    }

    private sealed class Wardrobes : PuzzleDamageablePieceSet<Wardrobe>
    {
        public void Add(PuzzleStage stage, IEnumerable<Vector2Int> cells, int hits)
        {
            var area = Object.CreateChild<Wardrobe>("Wardrobe");
            area.Init(stage, cells, hits);
            AddArea(area);
        }
    }
}
