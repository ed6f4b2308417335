namespace Murvel.Client.Characters;

/// <summary>The player has no empty cell.</summary>
public sealed class BrkPlayerInventoryFull : BrkConditional
{
    protected override bool Holds() => Context.Player.Character.Inventories.EmptyCellsCount() == 0;
}
