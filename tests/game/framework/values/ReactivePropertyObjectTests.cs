using R3;

namespace Brindlecourt.Tests;

public class ReactivePropertyObjectTests
{
    private sealed class Number : ReactivePropertyObject<int>
    {
        public Number(int value) => InitializeReactivePropertyObject(value);

        public void Set(int value) => _value = value;
    }

    [Fact]
    public void Subscribers_get_the_current_value_then_real_changes_in_the_order_of_subscribing()
    {
        var number = new Number(1);
        var heard = new List<string>();
        using var first = number.Observable.Subscribe(value => heard.Add($"first {value}"));
        number.Set(5);
        using var second = number.Observable.Subscribe(value => heard.Add($"second {value}"));
        number.Set(5);
        number.Set(6);
        first.Dispose();
        number.Set(7);

        Assert.Equal(["first 1", "first 5", "second 5", "first 6", "second 6", "second 7"], heard);
    }
}
