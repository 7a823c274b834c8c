namespace Brindlecourt;

/// <summary>An effect of the board, drawn in one of the board's bands or in front of the interface.</summary>
public class PuzzleReuseParticlePlayer : ReuseParticlePlayer
{
    [FromTemplate] private bool _isFrontThanUI;
    [FromTemplate] private PuzzleSortingLayerType _sortingLayerType;
    [FromTemplate] private string _usualMaterialName = "";

    private readonly List<ParticleSystem> _systems = [];
    private string _materialName = "";

    /// <summary>Puts the layers together, the first one at the back.</summary>
    public void Build(PuzzleParticleEffect effect, IReadOnlyList<PuzzleParticleLayer> layers)
    {
        _isFrontThanUI = effect.OrderInUI is not null;
        _sortingLayerType = effect.Band;
        _usualMaterialName = effect.MaterialName;
        for (var i = 0; i < layers.Count; i++)
        {
            var system = (i == 0 ? Object : new SceneObject(layers[i].Name, Object)).AddComponent<ParticleSystem>();
            system.Settings = effect.Adjust(layers[i]);
            system.SortingOrder = (effect.OrderInUI ?? 0) + i;
            system.Masking = Masking.VisibleOutside;
            _particleSystem ??= system;
        }
    }

    public override void InitOnFirstInstantiate()
    {
        base.InitOnFirstInstantiate();
        if (_isFrontThanUI)
        {
            SetSortingLayerName(SortingLayer.UI);
        }
        else
        {
            AddSortingOrder(OrderInLayerUpdater.GetOrder((int)_sortingLayerType));
        }
    }

    public override void Init(Action<ReuseBehaviour> releaseAction)
    {
        base.Init(releaseAction);
        SetMaterialIfExists(_usualMaterialName);
    }

    // The piece that carries the effect may be put away before the last particle has gone.
    protected override void OnDisabled() => World.Current.Post(ReleaseIfCutOff);

    /// <summary>From now on the effect shows what breaks. A material that the table does not know changes nothing.</summary>
    protected void SetMaterialIfExists(string name)
    {
        if (name == _materialName || PuzzleParticleTable.Entity.FindMaterial(name) is not { } material)
        {
            return;
        }

        _materialName = name;
        _systems.Clear();
        Object.GetAllBelow(_systems);
        foreach (var system in _systems)
        {
            system.Settings = ((PuzzleParticleLayer)system.Settings).Of(material);
        }
    }

    /// <summary>For things that break bit by bit: the table may have a material of its own for each step, such as "Stone1".</summary>
    protected void SetMaterialStep(int step) => SetMaterialIfExists($"{_usualMaterialName}{step}");

    private void ReleaseIfCutOff()
    {
        if (IsAlive)
        {
            Release();
        }
    }
}
