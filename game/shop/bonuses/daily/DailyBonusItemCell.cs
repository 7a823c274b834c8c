namespace Brindlecourt;

/// <summary>A slice of the wheel with its prize. One that holds several things is the special slice.</summary>
public sealed class DailyBonusItemCell : Behaviour
{
    [FromTemplate] private Image _image = null!;
    [FromTemplate] private SceneObject _iconRoot = null!;
    [FromTemplate] private DailyBonusItemIcon _itemIcon = null!;
    [FromTemplate] private SceneObject _itemSpecial = null!;
    [FromTemplate] private Sprite _normalBase1 = null!;
    [FromTemplate] private Sprite _normalBase2 = null!;
    [FromTemplate] private Sprite _specialBase = null!;
    [FromTemplate] private float _itemDistance = 100f;

    public void UpdateCell(int cellIndex, DailyBonusItemMasterInfo item)
    {
        if (item.ItemIds is [var itemId])
        {
            UpdateItem(itemId, item.ItemCounts.FirstOrDefault());
            UpdateBase(cellIndex);
        }
        else
        {
            SetSpecialBase();
        }
    }

    /// <param name="cellAngle">How wide the slice is.</param>
    /// <param name="orientationAngle">Where its middle points on the wheel.</param>
    public void Rotate(float cellAngle, float orientationAngle)
    {
        // The slice lies between 0 and cellAngle in its cell, but a round gauge fills from the top, with the clock.
        Object.LocalAngle = orientationAngle - (cellAngle / 2f);
        _image.Amount = cellAngle / 360f;
        _image.Object.LocalAngle = cellAngle - 90f;

        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(cellAngle / 2f));
        _iconRoot.LocalPosition = new Vector2(cos, sin) * _itemDistance;
        _iconRoot.LocalAngle = (cellAngle / 2f) - 90f;
    }

    private void UpdateItem(string itemId, int itemCount)
    {
        _itemIcon.Object.SetActive(true);
        _itemIcon.UpdateItem(itemId, itemCount);
    }

    private void UpdateBase(int cellIndex) => _image.Sprite = cellIndex % 2 == 0 ? _normalBase1 : _normalBase2;

    private void SetSpecialBase()
    {
        _itemSpecial.SetActive(true);
        _image.Sprite = _specialBase;
    }
}
