namespace Murvel.Model.Wallets;

/// <summary>The gold balance, which only the server changes, and the timers that come with it.</summary>
public sealed class ServerWalletsModel(ServerWalletsData data, World world)
{
    private readonly Dictionary<string, double> _serverTimers = [];

    public event Action? OnChange;

    public int GoldAmount => data.Gold;

    /// <summary>A purchase changed the wallets, so their state must be fetched again.</summary>
    public bool SyncStateRequired { get; private set; }

    public void UpdateGold(int newValue)
    {
        if (newValue == data.Gold)
            return;

        data.Gold = newValue;
        world.Player.DemandingSave.SetShopSave();
        OnChange?.Invoke();
    }

    public void SetServerTimer(string timerId, double timerValue) => _serverTimers[timerId] = timerValue;

    public bool TryGetServerTimer(string timerId, out double timerValue) => _serverTimers.TryGetValue(timerId, out timerValue);

    public void CallSyncStateRequired() => SyncStateRequired = true;

    public void ResetSyncStateRequired() => SyncStateRequired = false;
}
