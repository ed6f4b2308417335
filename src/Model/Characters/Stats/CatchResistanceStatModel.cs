/*
 * Computes the catch resistance from a default amount that grows by a percentage for each rank
 * above the first, and raises AmountChanged when a setter leads to a different result.
 */
namespace Murvel.Model.Characters;

/// <summary>The catch power that a ball needs to hold this creature.</summary>
public sealed class CatchResistanceStatModel : ComputedStatModel
{
    private float _defaultAmount;
    private float _bonusPerRank;
    private int _rank;

    public event Action? AmountChanged;

    public float Amount { get; private set; }

    public void SetDefaultAmount(int value) => SetInput(ref _defaultAmount, value);
    public void SetBonusPerRank(float percent) => SetInput(ref _bonusPerRank, percent);
    public void SetRank(int rank) => SetInput(ref _rank, rank);

    public override void UpdateAmount()
    {
        // Rank 1 adds nothing. A default of 200 with 10 percent at rank 3 gives 200 + 10 * 400 /
        // 100 = 240.
        var amount = _defaultAmount + _bonusPerRank * (_defaultAmount * (_rank - 1)) / 100;
        if (amount == Amount)
            return;

        Amount = amount;
        AmountChanged?.Invoke();
    }
}
