namespace Brindlecourt;

/// <summary>Shows the connecting indicator for as long as a <c>using</c> block waits.</summary>
public sealed class ConnectingScope : IDisposable
{
    private readonly ConnectingView _view = ConnectingView.Instance;

    public ConnectingScope() => _view.Show();

    public void Dispose()
    {
        // A scope may end with its scene, and must not touch the indicator of the next one.
        if (_view.IsAlive)
        {
            _view.Hide();
        }
    }
}
