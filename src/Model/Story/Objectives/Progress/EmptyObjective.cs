using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Counts nothing: another subject completes it, or its amount is 0.</summary>
[TypeKey<Objective>("empty")]
public sealed class EmptyObjective(RawNode node, References references) : Objective(node, references)
{
    public override ObjectiveUse Use => ObjectiveUse.Quest;

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new(this, owner);
}
