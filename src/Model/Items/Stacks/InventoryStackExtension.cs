namespace Murvel.Model.Items;

/// <summary>Short forms of what is often asked of a stack.</summary>
public static class InventoryStackExtension
{
    /// <summary>How many more items fit into the stack.</summary>
    public static int Room(this IInventoryStack stack) => stack.MaxAmount() - stack.GetAmount();

    /// <summary>Sets the amount as far as the stack allows, and returns the same stack.</summary>
    public static IInventoryStack WithAmount(this IInventoryStack stack, int amount)
    {
        stack.ChangeAmount(amount - stack.GetAmount());
        return stack;
    }

    /// <summary>Sets stats and fluctuations, and returns the same stack.</summary>
    public static IInventoryStack WithStats(
        this IInventoryStack stack, IReadOnlyDictionary<string, float> stats, IReadOnlyDictionary<string, float> flucts)
    {
        foreach ((string statId, float value) in stats)
            stack.SetStat(statId, value);
        foreach ((string statId, float fluct) in flucts)
            stack.SetFluct(statId, fluct);
        return stack;
    }
}
