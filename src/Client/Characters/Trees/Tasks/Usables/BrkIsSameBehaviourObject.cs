namespace Murvel.Client.Characters;

/// <summary>Both variables hold the same use target.</summary>
public sealed class BrkIsSameBehaviourObject : BrkConditional
{
    public SharedBrkUseTargetVariable object1 = new();
    public SharedBrkUseTargetVariable object2 = new();

    protected override bool Holds() => object1.Unwrap is { } target && target == object2.Unwrap;
}
