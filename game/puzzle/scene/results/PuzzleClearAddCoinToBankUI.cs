using System.Globalization;

namespace Brindlecourt;

/// <summary>After a clear, coins run into the bank. The dialog lies on no canvas stack, so it guards its button itself.</summary>
public sealed class PuzzleClearAddCoinToBankUI : DialogBoxBase
{
    [FromTemplate] private SceneObject _gotCoinRoot = null!;
    [FromTemplate] private Label _gotCoinAmount = null!;
    [FromTemplate] private Label _totalCoinAmount = null!;
    [FromTemplate] private Button _closeButton = null!;
    [FromTemplate] private float _duration = 1f;
    [FromTemplate] private Curve _ease = Curve.Linear;

    private int _deposit;
    private bool _isDeposited;
    private bool _isClosed;

    public Action? OnClosed { get; set; }

    private static BankDataAccessor Bank => UserDataAccessorManager.BankDataAccessor;

    /// <param name="gotCoin">What the clear has paid.</param>
    public void Show(int gotCoin)
    {
        Object.SetActive(true);
        _deposit = Bank.CalcClampedGetCoin(Bank.GetMultipliedCoinAmount(gotCoin));
        ShowAmounts(Bank.StoredAmount, _deposit);
        PlayOpenAnimation(Deposit);
    }

    protected override void OnCreate() => _closeButton.AddSafeClickEvent(Close);

    private void Deposit()
    {
        if (_isDeposited)
        {
            return;
        }

        _isDeposited = true;
        var stored = Bank.StoredAmount;
        Bank.AddCoinToBank(_deposit);
        Object.ChangeValue(0f, _deposit, _duration, moved => ShowAmounts(stored + (int)MathF.Round(moved), _deposit - (int)MathF.Round(moved)))
            .With(_ease)
            .OnEnd(() => _gotCoinRoot.SetActive(false));
    }

    private void ShowAmounts(int total, int left)
    {
        _totalCoinAmount.Text = total.ToString(CultureInfo.InvariantCulture);
        _gotCoinAmount.Text = left.ToString(CultureInfo.InvariantCulture);
    }

    private void Close()
    {
        if (_isClosed)
        {
            return;
        }

        _isClosed = true;
        Deposit();
        PlayCloseAnimation(() => OnClosed?.Invoke());
    }
}
