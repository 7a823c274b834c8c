using static Brindlecourt.PuzzleParticleType;

namespace Brindlecourt;

/// <summary>
/// Everything that the board shows beyond its pieces and cells: sparks with their sounds, pictures that fly to be counted,
/// captions. Others only say what to show and where.
/// </summary>
public sealed partial class PuzzleProductionGenerator : ReuseBehaviourGenerator<PuzzleProductionGenerator>
{
    private const string PRODUCTION_PATH = "Prefab/Puzzle/Production/Reuse/";

    /// <summary>Above the header and the footer, which have 100.</summary>
    private const int PRODUCTION_CANVAS_ORDER = 300;

    /// <summary>Effects that are silent, or that go with a louder sound of the board.</summary>
    public static readonly IReadOnlyList<PuzzleParticleType> IGNORE_SE_PARTICLE_TYPE_LIST =
    [
        VanishPieceParticle, ArrivedBasicPieceProductionParticle, ArrivedConditionReleaseAreParticle, InvokeOneColorEraserParticle,
        OneColorEraserDriftParticle, ProduceBasicProductionPieceParticle, ToGaugeParticle, TogetherDisappearPieceParticle,
        ToGoalPieceParticle, VanishPieceWithBombParticle, VanishSniperPieceParticle, PieceHorizontalReplacementParticle,
        PieceVerticalReplacementParticle,
    ];

    [FromTemplate] private Canvas _productionCanvas = null!;
    [FromTemplate] private PuzzleGoalProgressView? _goalProgressView;

    private readonly Dictionary<PuzzleParticleType, ReuseBehaviourPool> _particlePoolDict = [];
    private readonly List<PuzzleObtainCoinProduction> _playingObtainCoinProductionList = [];
    private ReuseBehaviourPool _toGoalPieceProductionPool = null!;
    private ReuseBehaviourPool _toGoalGimmickProductionPool = null!;
    private ReuseBehaviourPool _oneDirectionEraserPiecePlayerPool = null!;
    private ReuseBehaviourPool _obtainCoinProductionPool = null!;
    private ReuseBehaviourPool _comboTextPool = null!;
    private ReuseBehaviourPool _rankingEventScoreProductionPool = null!;
    private ReuseBehaviourPool? _sniperPieceBulletPool;
    private ReuseBehaviourPool? _basicPieceProductionProductionPool;
    private bool _isSkip;

    public override void Init()
    {
        base.Init();
        _toGoalPieceProductionPool = CreatePool("ToGoalPiecePool", PRODUCTION_PATH + "ToGoalPieceProduction");
        _toGoalGimmickProductionPool = CreatePool("ToGoalGimmickProductionPool", PRODUCTION_PATH + "ToGoalGimmickProduction");
        _oneDirectionEraserPiecePlayerPool =
            CreatePool("OneDirectionEraserPiecePlayerPool", PRODUCTION_PATH + "PuzzleOneDirectionEraserPiecePlayer");
        _obtainCoinProductionPool = CreatePool("ObtainCoinPool", PRODUCTION_PATH + "PuzzleObtainCoinProduction");
        _rankingEventScoreProductionPool = CreatePool(
            _productionCanvas.Object, "RankingEventScoreProductionPool", PRODUCTION_PATH + "PuzzleRankingEventScoreProduction");

        // After the points, and so in front of them: each bomb of a chain has its own.
        _comboTextPool = CreatePool(_productionCanvas.Object, "ComboTextPool", PRODUCTION_PATH + "ComboText");
        _productionCanvas.SortingOrder = PRODUCTION_CANVAS_ORDER;

        // Read behind the curtain, or the first match would stumble over it.
        _ = PuzzleParticleTable.Entity;
    }

    /// <summary>Shows an effect together with its sound.</summary>
    /// <returns>The player, of the kind that the particle table names for the effect.</returns>
    public ReuseParticlePlayer PlayParticle(PuzzleParticleType particleType, Vector2 position)
    {
        PlaySEIfNeeded(particleType);
        if (!_particlePoolDict.TryGetValue(particleType, out var pool))
        {
            pool = CreatePool($"{particleType}Pool", PuzzleParticleTable.Entity.CreatePlayer(particleType));
            _particlePoolDict.Add(particleType, pool);
        }

        var player = pool.Get<ReuseParticlePlayer>()!;
        player.Object.Position = position;
        player.Play();
        return player;
    }

    /// <summary>Ends all effects at once.</summary>
    public void ReleaseAllParticle()
    {
        foreach (var player in _particlePoolDict.Values.SelectMany(static pool => pool.UsingList).ToList())
        {
            player.Release();
        }
    }

    /// <summary>Flies a coin, which counts when it arrives. After <see cref="Skip"/> none flies any more.</summary>
    public void PlayObtainCoinProduction(Vector2 start, Vector2 goal, Action? incrementAction)
    {
        if (_isSkip)
        {
            return;
        }

        var production = _obtainCoinProductionPool.Get<PuzzleObtainCoinProduction>()!;
        production.Object.Position = start;
        _playingObtainCoinProductionList.Add(production);
        production.Play(goal, incrementAction, FinishObtainCoinProduction);
    }

    /// <summary>Lets every flying coin arrive now. For the rest of the scene no coin flies and no effect sounds.</summary>
    public void Skip()
    {
        _isSkip = true;
        foreach (var production in _playingObtainCoinProductionList.ToList())
        {
            production.Skip();
        }
    }

    public void ShowComboText(int comboCount, Vector2 position) => _comboTextPool.Get<ComboText>()!.Show(comboCount, position);

    public void PlayRankingEventScoreProduction(Sprite? icon, int num, Vector2 position) =>
        _rankingEventScoreProductionPool.Get<PuzzleRankingEventScoreProduction>()!.Play(icon, num, position);

    /// <param name="stage">The board that waits for it to arrive.</param>
    public ToGoalPieceProduction GetToGoalPieceProduction(PuzzleStage? stage = null) => Get<ToGoalPieceProduction>(_toGoalPieceProductionPool, stage);

    /// <inheritdoc cref="GetToGoalPieceProduction"/>
    public ToGoalGimmickProduction GetToGoalGimmickProduction(PuzzleStage? stage = null) => Get<ToGoalGimmickProduction>(_toGoalGimmickProductionPool, stage);

    public PuzzleSniperPieceBullet GetSniperPieceBullet()
    {
        _sniperPieceBulletPool ??= CreatePool("SniperPieceBulletPool", PRODUCTION_PATH + "PuzzleSniperPieceBullet");
        return _sniperPieceBulletPool.Get<PuzzleSniperPieceBullet>()!;
    }

    public PuzzleOneDirectionEraserPiecePlayer GetPuzzleOneDirectionEraserPiecePlayer() =>
        _oneDirectionEraserPiecePlayerPool.Get<PuzzleOneDirectionEraserPiecePlayer>()!;

    /// <inheritdoc cref="GetToGoalPieceProduction"/>
    public PuzzleBasicPieceProductionProduction GetBasicPieceProductionProduction(PuzzleStage? stage = null)
    {
        _basicPieceProductionProductionPool ??=
            CreatePool("BasicPieceProductionProductionPool", PRODUCTION_PATH + "PuzzleBasicPieceProductionProduction");
        return Get<PuzzleBasicPieceProductionProduction>(_basicPieceProductionProductionPool, stage);
    }

    /// <summary>How many pieces and gimmicks of a board are on their way; it is not at rest until they have arrived.</summary>
    public int GetUsingToGoalGimmickProductionNum(PuzzleStage? stage = null) =>
        Count(_toGoalPieceProductionPool, stage) + Count(_toGoalGimmickProductionPool, stage) + Count(_basicPieceProductionProductionPool, stage);

    public int GetUsingToGoalPieceProductionNum(PuzzlePieceType pieceType, PuzzleStage? stage = null) => _toGoalPieceProductionPool.UsingList
        .Count(production => production is ToGoalPieceProduction flight && flight.Stage == stage && flight.PieceType == pieceType);

    public Vector2 GetGoalUIPosition(PuzzleGoalType goalType) => _goalProgressView?.GetUIPosition(goalType) ?? Vector2.Zero;

    public Vector2 GetPieceUIPosition(PuzzlePieceInfo pieceInfo) => _goalProgressView?.GetPieceUIPosition(pieceInfo) ?? Vector2.Zero;

    private static T Get<T>(ReuseBehaviourPool pool, PuzzleStage? stage)
        where T : ToGoalProduction
    {
        var production = pool.Get<T>()!;
        production.Stage = stage;
        return production;
    }

    private static int Count(ReuseBehaviourPool? pool, PuzzleStage? stage)
    {
        var (count, flights) = (0, pool?.UsingList);
        for (var i = 0; i < flights?.Count; i++)
        {
            count += ((ToGoalProduction)flights[i]).Stage == stage ? 1 : 0;
        }

        return count;
    }

    private void PlaySEIfNeeded(PuzzleParticleType particleType)
    {
        if (_isSkip || IGNORE_SE_PARTICLE_TYPE_LIST.Contains(particleType))
        {
            return;
        }

        var address = AssetAddressUtility.SeNameToAddress(particleType.ToString());
        if (AssetAddressUtility.IsDownloaded(address))
        {
            SEManager.Instance?.Play(address);
        }
    }

    private void FinishObtainCoinProduction(PuzzleObtainCoinProduction production) => _playingObtainCoinProductionList.Remove(production);
}
