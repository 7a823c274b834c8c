namespace Brindlecourt;

/// <summary>Shows the connecting indicator for as long as a <c>using</c> block waits.</summary>
public sealed class ConnectingScope : IDisposable
{
    public ConnectingScope() => ConnectingView.Instance.Show();

    public void Dispose() => ConnectingView.Instance.Hide();
}
