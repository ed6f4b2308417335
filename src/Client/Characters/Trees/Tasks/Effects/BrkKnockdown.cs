/*
 * Knocks the target down on the first update and polls the held effect after that. A missing or
 * immune target fails, as KnockDown then gives null. OnEnd empties the field, so the next run
 * knocks down anew.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Also waits until the character is up again.</summary>
public sealed class BrkKnockdown : BrkStartKnockdown
{
    private StatusEffect? _effect;

    public override BehaviorStatus OnUpdate() => (target.Unwrap is null ? null : _effect ??= KnockDown()) switch
    {
        null => BehaviorStatus.Failure,
        { IsActive: true } => BehaviorStatus.Running,
        _ => BehaviorStatus.Success,
    };

    public override void OnEnd() => _effect = null;
}
