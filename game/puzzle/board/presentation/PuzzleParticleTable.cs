/*
 * Turns a kind of effect into a player that is ready to be pooled. CreatePlayer finds the effect
 * that lists the kind, adds the component for its player type to a new scene object, resolves the
 * layer names and builds the player from both. A missing effect or layer throws, whereas a missing
 * material comes back as null.
 */
namespace Brindlecourt;

/// <summary>How all particle effects of the board look: materials and layers, and the effects that are mixed from them.</summary>
public sealed class PuzzleParticleTable
{
    private const string PATH = "ScriptableObject/Puzzle/PuzzleParticleTable";

    [FromTemplate] private List<ParticleMaterial> _materials = [];
    [FromTemplate] private List<PuzzleParticleLayer> _layers = [];
    [FromTemplate] private List<PuzzleParticleEffect> _effects = [];

    public static PuzzleParticleTable Entity => Templates.Load<PuzzleParticleTable>(PATH);

    public ParticleMaterial? FindMaterial(string name) => _materials.Find(material => material.Name == name);

    /// <summary>Makes the player that a pool copies.</summary>
    public PuzzleReuseParticlePlayer CreatePlayer(PuzzleParticleType particleType)
    {
        // The first effect that lists the kind wins, so a kind named in two lines looks like the
        // earlier one.
        var effect = _effects.Find(effect => effect.Kinds.Contains(particleType))
            ?? throw new InvalidDataException($"{PATH} has no line for {particleType}.");
        var player = AddPlayer(new SceneObject(particleType.ToString()), effect.Player);
        player.Build(effect, [.. effect.Layers.Select(FindLayer)]);
        return player;
    }

    /// <summary>
    /// Plain falls to the last arm. The component chosen here decides what can be told to the
    /// effect later: callers cast the player, for example to MatchingPieceParticlePlayer to set a
    /// colour, and skip that step if the cast fails.
    /// </summary>
    private static PuzzleReuseParticlePlayer AddPlayer(SceneObject target, PuzzleParticleEffect.PlayerType type) => type switch
    {
        PuzzleParticleEffect.PlayerType.MatchingPiece => target.AddComponent<MatchingPieceParticlePlayer>(),
        PuzzleParticleEffect.PlayerType.CommonPiece => target.AddComponent<CommonPieceParticlePlayer>(),
        PuzzleParticleEffect.PlayerType.ToGoal => target.AddComponent<ToGoalParticlePlayer>(),
        PuzzleParticleEffect.PlayerType.EnduranceValue => target.AddComponent<EnduranceValuePieceParticlePlayer>(),
        PuzzleParticleEffect.PlayerType.HiddenFloor => target.AddComponent<VanishHiddenFloorParticlePlayer>(),
        PuzzleParticleEffect.PlayerType.DamageReleaseSlot => target.AddComponent<ProceedDamageReleaseSlotParticlePlayer>(),
        _ => target.AddComponent<PuzzleReuseParticlePlayer>(),
    };

    /// <summary>
    /// Names must match exactly, including upper and lower case.
    /// </summary>
    private PuzzleParticleLayer FindLayer(string name) => _layers.Find(layer => layer.Name == name) ?? throw new InvalidDataException(
        $"{PATH} has no layer '{name}'. Known are {string.Join(", ", _layers.Select(layer => layer.Name))}.");
}
