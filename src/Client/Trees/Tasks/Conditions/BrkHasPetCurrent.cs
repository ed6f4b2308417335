namespace Murvel.Client.Trees.Tasks.Conditions;

/// <summary>The player has chosen a pet.</summary>
public sealed class BrkHasPetCurrent : BrkConditional
{
    protected override bool Holds() => Context.Pets.CurrentPet is not null;
}
