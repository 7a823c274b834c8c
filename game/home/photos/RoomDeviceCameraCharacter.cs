namespace Brindlecourt;

/// <summary>A figure in the camera's picture. It begins where, and as, it stood in the room.</summary>
public sealed class RoomDeviceCameraCharacter : Behaviour
{
    private const int MiddleSortingOrder = 1000;
    private const float SortingOrdersPerUnit = 10f;

    // Whoever stands farther out in a wide room comes into the picture.
    private const float FarthestFromMiddle = 2.7f;

    [FromTemplate] private FigurePlayer _skeleton = null!;
    [FromTemplate] private RoomDeviceCameraCharacterPopup _popup = null!;
    [FromTemplate] private Canvas _canvas = null!;
    [FromTemplate] private float _minScale = 0.5f;
    [FromTemplate] private float _maxScale = 2f;

    private Rect _rect;
    private int _baseSortingOrder;
    private int _currentTextIndex;
    private IReadOnlyList<string> _texts = [];

    public void Initialize(CharacterAssetInfo characterInfo, int baseSortingOrder)
    {
        _baseSortingOrder = baseSortingOrder;
        _texts = characterInfo.Texts;
        _skeleton.Figure = characterInfo.Asset;
        _skeleton.IsFlipped = characterInfo.IsFlipped;
        foreach (var (track, name) in characterInfo.AnimationTracks.Index().Where(entry => entry.Item.Length > 0))
        {
            _skeleton.Play(track, name, loops: true);
        }

        _skeleton.Refresh();
        _popup.PlaceAt(characterInfo.PopupOffset * Sprite.PixelsPerUnit);
        Object.Position = characterInfo.Position;
        _rect = Rect.Between(Object.ToLocal(characterInfo.CollisionRect.Min), Object.ToLocal(characterInfo.CollisionRect.Max));
        UpdatePosition(characterInfo.Position with { X = Math.Clamp(characterInfo.Position.X, -FarthestFromMiddle, FarthestFromMiddle) });
    }

    public void UpdatePosition(Vector2 worldPos)
    {
        Object.Position = worldPos;
        _canvas.SortingOrder = _baseSortingOrder + MiddleSortingOrder - (int)(worldPos.Y * SortingOrdersPerUnit);
    }

    public void UpdateScale(float scaleToApplyCurrentScale) =>
        Object.LocalScale = new Vector2(Math.Clamp(Object.LocalScale.X * scaleToApplyCurrentScale, _minScale, _maxScale));

    public bool IsIntersect(Vector2 screenPos) => _rect.Contains(Object.ToLocal(Camera.ScreenToWorld(null, screenPos)));

    public void ShowPopup()
    {
        if (_texts.Count > 0)
        {
            _currentTextIndex = (_currentTextIndex + 1) % _texts.Count;
            _popup.Show(_texts[_currentTextIndex], Object);
        }
    }
}
