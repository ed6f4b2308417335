using Murvel.Shared.Data;
using Murvel.Shared.Network;

namespace Murvel.Model.Core;

/// <summary>
/// Collects the demands to save the profile on the server, and tells when an upload is due or overdue. All times are revisions:
/// the player's whole seconds of play. The demands are part of the profile, so they outlive a restart.
/// </summary>
public sealed class DemandingSaveModel
{
    private readonly PlayerData _playerData;
    private readonly DemandingSaveData _data;
    private bool _cumulativeSaveTriggered;

    public DemandingSaveModel(PlayerData playerData, DemandingSaveDescription description)
    {
        (_playerData, _data, Description) = (playerData, playerData.DemandingSave, description);
        SetDefaultSave();
        RevertOngoingOrderBack(); // An upload that was under way when the last run ended counts as not stored.
    }

    /// <summary>The server confirmed an upload.</summary>
    public event Action? SaveStored;

    public DemandingSaveDescription Description { get; }

    public long CurrentRevision => (long)_playerData.PlayingTimeTs;

    public static void AddNewItem<T>(T item, List<T> to)
    {
        if (!to.Contains(item))
            to.Add(item);
    }

    public static void AddNewItems<T>(IEnumerable<T> from, List<T> to)
    {
        foreach (var item in from)
            AddNewItem(item, to);
    }

    public void SetDefaultSave() => SetSaveSetup(Description.Builtin.Default);

    public void SetStartSave() => SetSaveSetup(Description.Builtin.Start);

    public void SetLogicSave() => SetSaveSetup(Description.Builtin.Logic);

    public void SetShopSave() => SetSaveSetup(Description.Builtin.Shop);

    public void SetShopIntentionSave() => SetSaveSetup(Description.Builtin.ShopIntention);

    public void SetServerResourceSave() => SetSaveSetup(Description.Builtin.ServerResource);

    /// <summary>Files a demand. One that is open already isn't counted anew.</summary>
    public void SetSaveSetup(Setup setup)
    {
        if (setup != Description.Builtin.Default)
            _cumulativeSaveTriggered = true;

        var order = _data.Order;
        if (order.SaveSetups.Contains(setup.Id))
            return;

        order.SaveSetups.Add(setup.Id);
        var revision = CurrentRevision;
        AddNewItems(setup.SoftTryPeriods.Select(period => revision + period), order.SoftTryRevisionBook);
        order.SoftTryRevisionBook.Sort();
        if (setup.DeadLinePeriod < 0)
            return;

        AddNewItem(revision + setup.DeadLinePeriod, order.DeadLineRevisionBook);
        order.DeadLineRevisionBook.Sort();
    }

    /// <summary>A demand other than the default one came in since the last <see cref="ClearSaveTrigger"/>.</summary>
    public bool IsSaveTriggered() => _cumulativeSaveTriggered;

    public void ClearSaveTrigger() => _cumulativeSaveTriggered = false;

    /// <summary>Stamps the profile; called right before it is serialised.</summary>
    public void PrepareSave(double now)
    {
        _playerData.LastSaveTs = now;
        _playerData.LastSaveRevision = CurrentRevision;
    }

    /// <summary>Copies the open demands, which the save just serialised answers.</summary>
    public void GetSaveSetups(List<string> target)
    {
        target.Clear();
        target.AddRange(_data.Order.SaveSetups);
    }

    /// <summary>Whether an upload is due now, and whether it is one that the game waits for.</summary>
    public bool CheckSaveSync(out bool deadline)
    {
        deadline = IsDue(_data.Order.DeadLineRevisionBook);
        return deadline || IsDue(_data.Order.SoftTryRevisionBook);
    }

    public bool IsDeadLine() =>
        IsDue(_data.Order.DeadLineRevisionBook) || (_data.OngoingOrder is { } ongoing && IsDue(ongoing.DeadLineRevisionBook));

    /// <summary>Begins the upload of the last save, which was made for the given demands; those that came later stay open.</summary>
    public SaveFlags StartSaveTry(List<string> savedSaveSetups)
    {
        _playerData.LastTryRevision = _playerData.LastSaveRevision;
        RememberSentRevision();

        var ongoing = _data.Order;
        _data.OngoingOrder = ongoing;
        _data.Order = new DemandingSaveOrderBookData();
        foreach (var id in ongoing.SaveSetups)
        {
            if (!savedSaveSetups.Contains(id))
                SetSaveSetup(Description.Setups[id]);
        }

        return savedSaveSetups.Aggregate(SaveFlags.None, (flags, id) => flags | Description.Setups[id].SaveFlag);
    }

    /// <summary>
    /// Notes that the last save is on its way to the server. By its history a profile recognises the server's copy as its own.
    /// </summary>
    public void RememberSentRevision()
    {
        var history = _playerData.LastHistoryRevisions;
        AddNewItem(_playerData.LastSaveRevision, history);
        history.RemoveRange(0, Math.Max(0, history.Count - Description.HistoryRevisionsSize));
    }

    public void SetStored()
    {
        _playerData.LastStoredRevision = _playerData.LastTryRevision;
        _playerData.SaveIndex++;
        _data.OngoingOrder = null;
        SaveStored?.Invoke();
        SetDefaultSave();
    }

    /// <summary>The upload was given up: its demands are open again.</summary>
    public void SetFailedToStore() => RevertOngoingOrderBack();

    private void RevertOngoingOrderBack()
    {
        if (_data.OngoingOrder is not { } ongoing)
            return;

        var order = _data.Order;
        AddNewItems(ongoing.SaveSetups, order.SaveSetups);
        AddNewItems(ongoing.SoftTryRevisionBook.SkipWhile(revision => revision <= _playerData.LastTryRevision), order.SoftTryRevisionBook);
        AddNewItems(ongoing.DeadLineRevisionBook, order.DeadLineRevisionBook);
        order.SoftTryRevisionBook.Sort();
        order.DeadLineRevisionBook.Sort();
        _data.OngoingOrder = null;
    }

    private bool IsDue(List<long> book) => book.Count > 0 && CurrentRevision >= book[0];
}
