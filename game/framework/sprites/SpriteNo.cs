/*
 * Turns a number into text and keeps one component for each character, from left to right. SetText
 * first matches the number of components to the text, parking or reusing them, then lets the
 * subclass refresh each picture and places the row. Changes of colour, layout or span repeat just
 * the step they affect, using the text and settings kept here.
 */
using System.Globalization;

namespace Brindlecourt;

/// <summary>A number that is drawn with a picture for each digit. Digits it no longer needs wait for a longer number.</summary>
/// <typeparam name="T">What draws a digit.</typeparam>
public abstract class SpriteNo<T> : Behaviour
    where T : Visual, new()
{
    // Copies of a number go on with their own digits.
    [FromTemplate] protected List<T> _componentList = [];
    [FromTemplate] private List<T> _cashComponentList = [];
    /// <summary>
    /// Has as many characters as there are components in use once SetText is done; UpdateComponents
    /// reads it by component index.
    /// </summary>
    [FromTemplate] private string _text = "";

    [FromTemplate] private Color _color = Color.White;
    [FromTemplate] private LayoutType _layoutType;
    [FromTemplate] private float _textSpan = 1f;
    [FromTemplate] private List<Sprite> _spriteList = [];

    public int Length => _componentList.Count;

    /// <summary>A negative number changes nothing.</summary>
    public void SetNo(int no)
    {
        if (no >= 0)
        {
            SetText(no.ToString(CultureInfo.InvariantCulture));
        }
    }

    /// <param name="textFormat">Such as "000" for three digits at least.</param>
    public void SetNo(int no, string textFormat) => SetText(no.ToString(textFormat, CultureInfo.InvariantCulture));

    public virtual void ChangeColor(Color color)
    {
        _color = color;
        UpdateComponents();
    }

    public virtual void ChangeLayout(LayoutType layoutType)
    {
        _layoutType = layoutType;
        PlaceComponents();
    }

    /// <param name="textSpan">From one digit to the next, in local units.</param>
    public virtual void ChangeSpan(float textSpan)
    {
        _textSpan = textSpan;
        PlaceComponents();
    }

    /// <param name="text">Digits only.</param>
    protected virtual void SetText(string text, bool isForcibly = false)
    {
        // Equal text means that the digits already stand, so the work is skipped unless the caller
        // forces it.
        if (text == _text && !isForcibly)
        {
            return;
        }

        _text = text;
        while (_componentList.Count > text.Length)
        {
            // Digits leave from the front: going from 120 to 7, the first two are parked and the
            // third shows the 7.
            var surplus = _componentList[0];
            _componentList.RemoveAt(0);
            _cashComponentList.Add(surplus);
            surplus.Object.SetActive(false);
        }

        while (_componentList.Count < text.Length)
        {
            var component = TakeComponent();
            _componentList.Add(component);
            // A reused digit is set up again as well, because InitComponents passes over parked
            // ones and a setting may have changed meanwhile.
            InitComponent(component);
        }

        // Must follow both loops, since the refresh needs a character for each component and the
        // placing depends on their final count.
        UpdateComponents();
        PlaceComponents();
    }

    protected abstract void InitComponent(T component);

    protected abstract void UpdateComponent(T component, Sprite sprite, Color color);

    protected void InitComponents() => _componentList.ForEach(InitComponent);

    private T TakeComponent()
    {
        if (_cashComponentList.Count == 0)
        {
            // The new digit is not in the list yet, so the count is its index: the first is named
            // 0.
            return new SceneObject(_componentList.Count.ToString(CultureInfo.InvariantCulture), Object).AddComponent<T>();
        }

        var spare = _cashComponentList[0];
        _cashComponentList.RemoveAt(0);
        spare.Object.SetActive(true);
        return spare;
    }

    private void UpdateComponents()
    {
        for (var i = 0; i < _componentList.Count; i++)
        {
            // The character '7' minus '0' is 7, so _spriteList must hold the pictures in the order
            // 0 to 9 and the text only those digits.
            UpdateComponent(_componentList[i], _spriteList[_text[i] - '0'], _color);
        }
    }

    private void PlaceComponents()
    {
        // The place of the first digit, counted in spans. With three digits, Left starts at 0,
        // Right at -2 so that the last digit stands at 0, and any other layout at -1 so that the
        // middle one does.
        var first = _layoutType switch
        {
            LayoutType.Left => 0f,
            LayoutType.Right => 1f - _componentList.Count,
            _ => (1f - _componentList.Count) / 2f,
        };
        for (var i = 0; i < _componentList.Count; i++)
        {
            _componentList[i].Object.LocalPosition = new Vector2((first + i) * _textSpan, 0f);
        }
    }
}
