namespace Brindlecourt;

/// <summary>A line of the particle table: kinds of effects that look alike, and what their layers are made of.</summary>
public sealed class PuzzleParticleEffect
{
    [FromTemplate] private PuzzleParticleType[] _kinds = [];
    [FromTemplate] private string[] _layers = [];
    [FromTemplate] private string _of = null!;

    // Against the layers as they are written.
    [FromTemplate] private float _count = 1f;
    [FromTemplate] private float _life = 1f;
    [FromTemplate] private float _size = 1f;

    [FromTemplate] private PuzzleSortingLayerType _band = PuzzleSortingLayerType.ParticleInFrontOfPiece;
    [FromTemplate] private int? _orderInUI;
    [FromTemplate] private PlayerType _player;

    /// <summary>Who plays the effect: some players are told more than the place.</summary>
    public enum PlayerType
    {
        Plain,
        MatchingPiece,
        CommonPiece,
        ToGoal,
        EnduranceValue,
        HiddenFloor,
        DamageReleaseSlot,
    }

    public IReadOnlyList<PuzzleParticleType> Kinds => _kinds;

    /// <summary>The layers by name, from the back to the front.</summary>
    public IReadOnlyList<string> Layers => _layers;

    /// <summary>The material, as long as the player is told no other.</summary>
    public string MaterialName => _of;

    public PuzzleSortingLayerType Band => _band;

    /// <summary>Set for an effect that is drawn among the canvases, in their order. The band does not count then.</summary>
    public int? OrderInUI => _orderInUI;

    public PlayerType Player => _player;

    /// <summary>Of one thing there is always one, as large as the effect. Of many there are more or less, which fly further.</summary>
    public PuzzleParticleLayer Adjust(PuzzleParticleLayer layer) => layer is { Burst: 1, Rate: 0f }
        ? layer with { Life = layer.Life * _life, Size = layer.Size * _size }
        : layer with
        {
            Burst = (int)MathF.Round(layer.Burst * _count),
            Rate = layer.Rate * _count,
            Life = layer.Life * _life,
            Size = layer.Size * MathF.Sqrt(_size),
            Area = layer.Area * _size,
            Speed = layer.Speed * _size,
        };
}
