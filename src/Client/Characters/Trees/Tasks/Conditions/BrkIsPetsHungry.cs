namespace Murvel.Client.Characters;

/// <summary>The feeder is empty.</summary>
public sealed class BrkIsPetsHungry : BrkConditional
{
    protected override bool Holds() => Context.Pets.FeederIsEmpty;
}
