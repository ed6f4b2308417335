using Murvel.Shared.Data;

namespace Murvel.Model.Characters;

/// <summary>A saved integer with an upper limit, and no lower one.</summary>
public sealed class LimitedStatModel(IntStatData? data)
{
    private readonly IntStatData _data = data ?? new IntStatData();

    /// <summary>Raised with the old and the new amount on every assignment, even if they are equal.</summary>
    public event Action<int, int>? AmountChanged;

    public int Maximum { get; set; } = 100;

    public int Amount
    {
        get => _data.Amount;
        set
        {
            var old = _data.Amount;
            _data.Amount = Math.Min(value, Maximum);
            AmountChanged?.Invoke(old, _data.Amount);
        }
    }
}
