namespace Murvel.Client.Characters;

/// <summary>The player has chosen a pet that isn't too hurt to come along.</summary>
public sealed class BrkCanCallPet : BrkConditional
{
    protected override bool Holds() => Context.Pets.CurrentPet is { IsWounded: false };
}
