using System.Reflection;

namespace Brindlecourt.Tests;

/// <summary>The usual way of playing, with something to lose.</summary>
public class WarningHandler : DispatchProxy
{
    private IPuzzleModeHandler _handler = null!;

    public static IPuzzleModeHandler Around(IPuzzleModeHandler handler)
    {
        var proxy = Create<IPuzzleModeHandler, WarningHandler>();
        ((WarningHandler)(object)proxy)._handler = handler;
        return proxy;
    }

    protected override object? Invoke(MethodInfo? method, object?[]? arguments)
    {
        if (method!.Name != nameof(IPuzzleModeHandler.AddContinueConfirmContainer))
        {
            return method.Invoke(_handler, arguments);
        }

        ((Label)arguments![1]!).Text = "A tower";
        return true;
    }
}
