namespace Murvel.Client.Characters;

/// <summary>The backpack's use button has dropped down a list of uses. It has none to drop, so this never holds.</summary>
public sealed class BrkTutorialIsUseButtonActive : BrkConditional
{
    protected override bool Holds() => false;
}
