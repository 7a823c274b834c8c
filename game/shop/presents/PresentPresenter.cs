/*
 * Loads the presents when shown, keeps those meant for this player in one list, and lets them be
 * claimed singly or together. A claim is recorded only in the local receive history, which each
 * row's IsReceived reads live, so no entry needs changing afterwards. Reload must follow each
 * claim to sort the list, redraw the rows and set the claim-all button.
 */
using System.Collections;

namespace Brindlecourt;

/// <summary>Fetches the presents and pays each of them once.</summary>
public sealed class PresentPresenter : WindowPresenter
{
    [FromTemplate] private PresentView _view = null!;
    [FromTemplate] private ListView _list = null!;

    // Null until a fetch has succeeded.
    private List<PresentCellData>? _presents;

    private static PresentDataAccessor Presents => UserDataAccessorManager.PresentDataAccessor;

    protected override void OnCreate()
    {
        _view.OnClosed = OnBack;
        _view.OnReceiveAll = OnReceivedAll;
        _list.RowShown += (row, index) => OnUpdateCell(row.Get<PresentCell>()!, index);
    }

    /// <summary>
    /// Runs the update once more on leaving, so that HasPresents reflects the claims made while the
    /// window was open.
    /// </summary>
    protected override void OnDestroyed() => UpdatePresents();

    public void Show()
    {
        _view.UpdateNoContentText(false);
        _view.UpdateReceiveAllButton(false);
        StartRoutine(SendPresentApi());
    }

    public override void OnBack() => RemoveFromStack();

    /// <summary>
    /// Hands the history entry to the grant as a callback, which ties the record of the claim to
    /// the payment.
    /// </summary>
    private static Receipt Receive(PresentCellData present) =>
        Gift.Grant(GiftReason.Present, present.PresentType, present.PresentCount, () => Presents.ReceiveHistoryData.AddId(present.Id));

    private IEnumerator SendPresentApi()
    {
        using var connecting = new ConnectingScope();
        using var request = PresentDataAccessor.CreateRequest();
        yield return request.Send();
        if (request.Succeeded && request.DeserializeResponse<ApiSchema.Present.Response>()?.presents is { } presents)
        {
            _presents = [.. PresentDataAccessor.FilterPresent(presents).Select(static present => new PresentCellData(present))];
            _view.UpdateNoContentText(_presents.Count == 0);
            if (_presents.Count > 0)
            {
                UpdatePresents();
            }

            Reload(_presents);
        }
        else if (CanvasStack is not null)
        {
            // The window may have left its stack while the request ran; then no dialog is opened.
            OpenApiErrorDialogAndCheckMaintenance(request, OnBack);
        }
    }

    private void UpdatePresents()
    {
        if (_presents is not null)
        {
            // Passes claimed presents too, since the accessor drops the history of every id that
            // is missing here.
            Presents.UpdatePresents(_presents.ConvertAll(static present => present.Id));
        }
    }

    private void Reload(List<PresentCellData> presents)
    {
        // Sorts in place before the reset, because rows find their present by its index in this
        // same list.
        presents.Sort(static (a, b) => a.CompareTo(b));
        _list.Reset(presents.Count);
        _view.UpdateReceiveAllButton(presents.Exists(static present => !present.IsReceived));
    }

    private void OnUpdateCell(PresentCell cell, int index)
    {
        var present = _presents![index];
        cell.UpdateCell(present);
        // Captures the present and not the index, which points to another present once Reload has
        // sorted again.
        cell.OnReceived = () => OnReceived(present);
    }

    private void OnReceived(PresentCellData present)
    {
        // IsReceived is checked again at the click, so a second one pays nothing.
        if (present.IsReceived || !IsTopCanvas())
        {
            return;
        }

        PushCanvas(RewardDialog.For(Receive(present)));
        Reload(_presents!);
    }

    private void OnReceivedAll()
    {
        if (_presents is null || _presents.TrueForAll(static present => present.IsReceived) || !IsTopCanvas())
        {
            return;
        }

        // Groups the saves of all the grants. The filter is lazy and tests each present just
        // before it is paid.
        SaveFileCache.SaveTogether(() =>
        {
            foreach (var present in _presents.Where(static present => !present.IsReceived))
            {
                Receive(present);
            }
        });
        Reload(_presents);
        OpenDialogOkWithKey("UI_PRESENT_RECEIVED_ALL_BODY", onOk: null);
    }
}
