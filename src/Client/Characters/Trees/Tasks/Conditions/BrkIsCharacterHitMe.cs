namespace Murvel.Client.Characters;

/// <summary>The tree's own character was last hit by this one, or by anyone if none is named.</summary>
public sealed class BrkIsCharacterHitMe : BrkConditional
{
    public SharedBrkCharacterModelVariable character = new();

    protected override bool Holds() =>
        Context.Self?.LastHit.Attacker is { } attacker && (character.IsNone || character.Unwrap?.InstanceId == attacker.InstanceId);
}
