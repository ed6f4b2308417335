namespace Murvel.Client.Characters;

/// <summary>The player is in this variation of an A/B test.</summary>
public sealed class BrkIsAbTestActive : BrkConditional
{
    public string abVariationId = "";

    protected override bool Holds() => Context.World.AbTests.IsAbActive(abVariationId);
}
