using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>The balance of one coin type, with all that was ever earned and spent of it.</summary>
public sealed class WalletModel(string id, WalletData data)
{
    public string Id { get; } = id;

    public int Balance
    {
        get => data.Balance;
        set => data.Balance = value;
    }

    public int TotalEarn => data.TotalEarn;

    public int TotalSpend => data.TotalSpend;

    public void ApplyDelta(int delta)
    {
        data.Balance += delta;
        if (delta > 0)
            data.TotalEarn += delta;
        else
            data.TotalSpend -= delta;
    }

    public void Reset() => data.Balance = data.TotalEarn = data.TotalSpend = 0;
}
