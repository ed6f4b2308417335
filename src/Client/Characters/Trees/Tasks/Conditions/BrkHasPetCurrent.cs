namespace Murvel.Client.Characters;

/// <summary>The player has chosen a pet.</summary>
public sealed class BrkHasPetCurrent : BrkConditional
{
    protected override bool Holds() => Context.Pets.CurrentPet is not null;
}
