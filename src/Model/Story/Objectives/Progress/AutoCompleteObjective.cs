/*
 * Serves battle-pass tasks that need no action: the counter adds no event handlers and reports its
 * condition as met whenever it is asked, so completion depends on no game event.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Completes at its first update.</summary>
[TypeKey<Objective>("auto_complete")]
public sealed class AutoCompleteObjective(RawNode node, References references) : Objective(node, references)
{
    public override ObjectiveUse Use => ObjectiveUse.Task;

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(AutoCompleteObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        public override bool IsMet => true;
    }
}
