using R3;

namespace Brindlecourt;

/// <summary>One value that tells its subscribers of real changes; the base of every saved value.</summary>
public class ReactivePropertyObject<T>
{
    private ReactiveProperty<T> _valueReactiveProperty = null!;

    /// <summary>Hands a new subscriber the current value at once, then each change in the order of subscribing.</summary>
    public Observable<T> Observable => _valueReactiveProperty;

    protected T _value
    {
        get => _valueReactiveProperty.Value;
        set => _valueReactiveProperty.Value = value;
    }

    /// <summary>Called once, by the constructor of the deriving class.</summary>
    public void InitializeReactivePropertyObject(T t) => _valueReactiveProperty = new ReactiveProperty<T>(t);
}
