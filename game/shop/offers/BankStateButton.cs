namespace Brindlecourt;

/// <summary>The way to the bank: it shows the time left and the coins in it, or that it is full.</summary>
public sealed class BankStateButton : TimerButtonBase
{
    [FromTemplate] private Label _coinAmount = null!;
    [FromTemplate] private SceneObject _coinObj = null!;
    [FromTemplate] private SceneObject _maxObj = null!;

    public void Show(int finishedAt, int coinAmount, bool isFull)
    {
        Show(finishedAt);
        _coinAmount.Text = $"{coinAmount}";
        _coinObj.SetActive(!isFull);
        _maxObj.SetActive(isFull);
    }
}
