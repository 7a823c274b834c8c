namespace Brindlecourt;

/// <summary>Sends off paper planes, each of which hits one cell. What names no board speaks of the one in play.</summary>
public static class PuzzleSniperPieceBulletShooter
{
    public const int BULLET_NUM = 3;

    private const string SETTING_PATH = "ScriptableObject/Puzzle/";

    /// <summary>Also those that wait for their sniper's animation.</summary>
    public static IReadOnlyList<PuzzleSniperPieceBullet> FlyingBulletList => PuzzleStage.InPlay is { } stage ? BulletsOf(stage) : [];

    public static bool IsFlying => FlyingBulletList.Count > 0;

    /// <summary>Forgets the planes in the air. A new board begins without any.</summary>
    public static void OnInitializePlayer() => PuzzleStage.InPlay?.GetActivity<Flights>().Bullets.Clear();

    /// <summary>Whether the cell's piece shoots when it leaves the board.</summary>
    public static bool ShouldShot(PuzzleSlot slot) => slot.Piece is PuzzleSniperPiece or PuzzleDurabilitySniperPiece;

    public static bool IsTargetSlot(PuzzleSlot slot) =>
        PuzzleStage.Of(slot.Object) is { } stage && BulletsOf(stage).Exists(bullet => bullet.TargetSlot == slot);

    /// <summary>The cell's sniper leaves the board and shoots.</summary>
    /// <param name="callback">Runs when it has gone.</param>
    /// <param name="afterLockAction">Runs when its cell is free.</param>
    public static void Shot(PuzzleStage stage, PuzzleSlot sniperPieceSlot, Action? callback, Action<PuzzleSlot>? afterLockAction)
    {
        var piece = sniperPieceSlot.Piece!;
        var color = (piece as PuzzleSniperPiece)?.MatchingPieceType ?? GetColorAtRandom();
        var setting = Templates.Load<PuzzleSniperPieceTargetSetting>($"{SETTING_PATH}Puzzle{piece.PieceType}TargetSetting");
        var position = piece.Object.Position;
        sniperPieceSlot.SetPiece(null, true);
        sniperPieceSlot.Lock(PuzzleSlotLockType.InvokeSniperPiece);

        // They take aim when its match is through: a target is locked, and would be spared the hit of the match beside it.
        List<PuzzleSniperPieceBullet>? bullets = null;
        stage.Object.CallAfter(0f, () => Aim());
        piece.PlayAwaitedAnimation(AnimationKey.INVOKE, () =>
        {
            Shot(Aim(), position);
            sniperPieceSlot.UnlockFrom(PuzzleSlotLockType.InvokeSniperPiece);
            PuzzlePieceReleaser.ReleasePiece(stage, piece);
            afterLockAction?.Invoke(sniperPieceSlot);
            stage.StartFallingPieceDecision();
            callback?.Invoke();
        });

        List<PuzzleSniperPieceBullet> Aim() => bullets ??=
            Prepare(stage, position, BULLET_NUM, new PuzzleSniperTargetChooser(stage, setting, piece).GetTargetSlotList(BULLET_NUM), () => color);
    }

    /// <summary>Planes of all colours set out from a place in the world.</summary>
    public static void Shot(PuzzleStage stage, Vector2 position, int bulletNum)
    {
        var setting = Templates.Load<PuzzleHiddenSniperObjectTargetSetting>(SETTING_PATH + "PuzzleHiddenSniperObjectTargetSetting");
        var targets = new PuzzleSniperTargetChooser(stage, setting, null).GetTargetSlotList(Math.Min(bulletNum, BULLET_NUM));
        Shot(Prepare(stage, position, bulletNum, targets, GetColorAtRandom), position);
    }

    private static List<PuzzleSniperPieceBullet> BulletsOf(PuzzleStage stage) => stage.GetActivity<Flights>().Bullets;

    private static MatchingPuzzlePieceType GetColorAtRandom() => EnumUtility.GetAllInList<MatchingPuzzlePieceType>().GetAtRandom();

    private static List<PuzzleSniperPieceBullet> Prepare(
        PuzzleStage stage, Vector2 position, int bulletNum, List<PuzzleSlot> targets, Func<MatchingPuzzlePieceType> getColor)
    {
        var bullets = new List<PuzzleSniperPieceBullet>();
        var flying = BulletsOf(stage);
        for (var i = 0; i < bulletNum; i++)
        {
            var isBlankShot = i >= targets.Count;
            var target = isBlankShot ? PuzzleSniperTargetChooser.GetBlankShotTarget(stage) : targets[i];
            var bullet = PuzzleProductionGenerator.Instance.GetSniperPieceBullet();
            bullet.Prepare(stage, position, getColor(), target, arrived => flying.Remove(arrived), isBlankShot);
            bullets.Add(bullet);
            flying.Add(bullet);
        }

        return bullets;
    }

    private static void Shot(List<PuzzleSniperPieceBullet> bullets, Vector2 position)
    {
        PuzzleProductionGenerator.Instance.PlayParticle(PuzzleParticleType.VanishSniperPieceParticle, position);
        bullets.ForEach(static bullet => bullet.Shot());
    }

    private sealed class Flights : IPuzzleStageActivity
    {
        public List<PuzzleSniperPieceBullet> Bullets { get; } = [];

        public bool IsPlaying => Bullets.Count > 0;
    }
}
